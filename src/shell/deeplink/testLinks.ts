import { appWideState } from '@/core/appWideState'
import { NavigationService, type RouteName } from '@/core/navigation'
import { type Move, toMove } from '@/core/testNavigation'
import { type Slices, startTestStore } from '@/core/testStore'
import { findHandler } from './hostTable'
import { createLinkReceiver } from './linkReceiver'

const memberProfile = { memberProfile: { status: 'S000', message: '', content: { memberId: 7 } } }

/** For tests: the state of a shopper with a mall, logged in or not. */
const shopper: Slices = {
  common: { shouldHandleDeeplink: true },
  details: { selectedMall: 1 },
  settings: { language: 'en', vipLanguage: 'eng' },
  loginInfo: { login: null },
  memberProfile: { memberProfile: null },
  zarvoPointsConversion: { zarvoJson: null },
  aboutUs: { aboutUs: null },
  rewards: { featuresCat: { features: null, isLoading: false, error: null } },
}
export const member: Slices = { loginInfo: { login: { content: 'token-7' } }, memberProfile }

/** Opens links without screens. `opened` lists the routes with their parameters. Needs fake timers. */
export function createLinkBench() {
  const { have, dispatched } = startTestStore({}, shopper)
  const opened: Move[] = []
  const loads: string[] = []
  NavigationService.setTopLevelNavigator({
    dispatch(action) {
      const move = toMove(action)
      opened.push(move)
      appWideState.globalRouteName = move[0] as RouteName
    },
  })
  let isCovered = false
  const cover = (isNowCovered: boolean) => {
    if (isNowCovered !== isCovered) loads.push(isNowCovered ? 'begin' : 'end')
    isCovered = isNowCovered
  }
  const loadHostTable = jest.fn(() => Promise.resolve({ findHandler }))
  const receiver = createLinkReceiver(cover, loadHostTable)

  return {
    receiver,
    loadHostTable,
    opened,
    dispatched,
    /** The times at which the screen was covered and uncovered. */
    loads,
    have,
    /** Returns what the link has opened, after everything has settled. */
    async open(link: string) {
      opened.length = 0
      dispatched.length = 0
      loads.length = 0
      receiver.handleOpenURL(link)
      await jest.advanceTimersByTimeAsync(2000)
      return opened
    },
  }
}
