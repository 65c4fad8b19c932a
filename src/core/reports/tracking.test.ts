import type { MemberProfileReply } from '@/core/session/sessionState'
import { startTestStore } from '@/core/testStore'
import { AdobeService } from './analytics'
import { trackClick, trackPageView } from './tracking'

jest.mock('@/core/database/mallName', () => ({ getMallNameByMallId: (id: number) => `Mall ${id}` }))

const trackPage = jest.spyOn(AdobeService, 'trackPage').mockImplementation()
const trackAction = jest.spyOn(AdobeService, 'trackAction').mockImplementation()

const prefix = 'qeloMall.theVantor.'
const prefixed = (fields: object) =>
  Object.fromEntries(
    Object.entries(fields).map(([name, value]) => [prefix + name, value as string]),
  )

const member = { memberProfile: { content: { memberId: 7 } } as MemberProfileReply }

test.each([
  {
    memberProfile: member,
    details: { mallId: 5, brandId: 3 },
    told: {
      'content.pageName': 'locker_list',
      'user.memberID': '7',
      'user.loginStatus': 'logged-in',
      'content.mallName': 'Mall 5',
      'content.mallId': '5',
      brandId: '3',
    },
  },
  {
    memberProfile: {},
    details: { mallId: 1, 'content.pageName': 'lockers' as const },
    told: {
      'content.pageName': 'lockers',
      'user.memberID': 'undefined',
      'user.loginStatus': 'not logged-in',
      'content.mallName': 'ALL MALLS',
      'content.mallId': '0',
    },
  },
])('a view with $details tells $told', ({ memberProfile, details, told }) => {
  startTestStore({}, { memberProfile })
  trackPageView('locker_list', details)
  const context = prefixed({ 'action.event': 'Pageview', ...told })
  expect(trackPage).toHaveBeenLastCalledWith('locker_list', context)
})

test('a click is reported with the member, and with a mall only on request', () => {
  startTestStore({}, { memberProfile: member })
  trackClick('locker_open_click')
  const context = prefixed({ 'action.event': 'locker_open_click', 'user.memberID': '7' })
  expect(trackAction).toHaveBeenLastCalledWith('locker_open_click', context)
})
