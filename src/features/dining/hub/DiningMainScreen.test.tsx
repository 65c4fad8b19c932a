import { CommonActions } from '@react-navigation/native'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { BackHandler } from 'react-native'
import { startEmptyDatabase } from '@/core/database/localDatabase'
import { NavigationService, type RouteParams } from '@/core/navigation'
import { FirebaseService } from '@/core/reports/analytics'
import { startTestStore } from '@/core/testStore'
import { renderScreen, settle } from '@/ui/renderScreen'
import { dining } from '../feature'
import { bookmarkedShops } from '../state/listActions'
import { DiningMainScreen } from './DiningMainScreen'

type HubParams = RouteParams['DiningMainScreen']

const logEvent = jest.spyOn(FirebaseService, 'logEvent').mockReturnValue()
const reports = () => logEvent.mock.calls.splice(0)
const tab = (name: string) => screen.getByRole('tab', { name })
const expectShown = (name: string) => expect(tab(name)).toBeSelected()

const member = { memberProfile: { content: { memberId: 7 } } }

let store: ReturnType<typeof startTestStore>

async function openHub(params?: HubParams, memberProfile: object = member, selectedMall = 5) {
  startEmptyDatabase()
  store = startTestStore(
    { reducers: dining.reducers },
    {
      settings: { vipLanguage: 'eng' },
      loginInfo: { login: null },
      memberProfile,
      details: { selectedMall, headerMenuItems: [], menuIndex: 0, mallInfo: null },
      allMallList: { malls: [] },
      search: { historyItems: [] },
    },
  )
  const moves = renderScreen(DiningMainScreen, params)
  await settle(100)
  return moves
}

/** What a form, a banner or a link does if the hub is open. */
async function leadBack(params: HubParams) {
  act(() => NavigationService.getNavigator()!.dispatch(CommonActions.setParams(params!)))
  await settle(100)
}

beforeEach(() => logEvent.mockClear())

test.each([
  [undefined, 'Food Self Pick-up'],
  [{ tabIndex: 4 }, 'My Record'],
])('the hub opened with %j counts as one look at the queues', async (params, name) => {
  await openHub(params)
  expectShown(name)
  expect(reports()).toEqual([['Queue_list', '7_5']])
})

test('a tab is counted when it is chosen, or when something leads back to it, and once', async () => {
  await openHub({ tabIndex: 4 })
  reports()
  fireEvent.press(tab('Queue'))
  expectShown('Queue')
  await leadBack({ tabIndex: 4 })
  expectShown('My Record')
  await leadBack({ tabIndex: 4 })
  await leadBack({ tabIndex: 0 })
  expectShown('Food Self Pick-up')
  expect(reports()).toEqual([
    ['Queue_list', '7_5'],
    ['MyRecord_list', '7'],
  ])
})

test('a guest who looks at all malls is counted as such', async () => {
  await openHub(undefined, { memberProfile: null }, 1)
  for (const name of ['Booking', 'Directory', 'My Bookmarks']) fireEvent.press(tab(name))
  expect(reports()).toEqual([
    ['Queue_list', 'undefined_0'],
    ['Booking_list', 'undefined_0'],
    ['Directory_list', 'undefined_0'],
    ['MyBookmark_list', 'undefined'],
  ])
})

test('the bookmarks lead to the directory, and are those of all malls', async () => {
  await openHub({ tabIndex: 5 })
  const picker = () => screen.queryByRole('button', { name: 'Which mall are you going?' })
  expect(picker()).toBeNull()
  act(() => void store.dispatch(bookmarkedShops.loaded([])))
  fireEvent.press(screen.getByRole('button', { name: /explore now/i }))
  expectShown('Directory')
  expect(picker()).toBeOnTheScreen()
})

test("the way out leads back, and the phone's own key nowhere", async () => {
  const listen = jest.spyOn(BackHandler, 'addEventListener')
  const moves = await openHub()
  // The listener that was added last is called first.
  const listeners = listen.mock.calls.map(([, listener]) => listener).reverse()
  expect(listeners.some(listener => listener(new Event('hardwareBackPress')))).toBe(true)
  expect(moves).toEqual([])
  fireEvent.press(screen.getByRole('button', { name: 'Back' }))
  expect(moves.at(-1)).toEqual(['GO_BACK'])
})
