import type { PartialState, NavigationState } from '@react-navigation/native'
import { findLanding } from './landing'

jest.mock('./routes', () => {
  const holders: Record<string, string[]> = {
    HomeStack: ['Home', 'Inbox', 'Login'],
    RewardsStack: ['Rewards', 'Login', 'EnrollingConfirmation'],
    MemberStack: ['More', 'Login'],
    ModalEnrollingConfirmationStack: ['EnrollingConfirmation'],
    ModalSimpleSortFilterStack: ['SimpleSortFilter'],
    RootNavigator: ['PopUp'],
  }
  return { routesOf: (stack: string) => (holders[stack] ?? []).map(name => ({ name })) }
})

const inTab = (index: number): PartialState<NavigationState> => {
  const tabState = { index, routes: ['Home', 'Rewards', 'Member'].map(name => ({ name })) }
  const rootStack = { routes: [{ name: 'MainTabNavigator', state: tabState }] }
  return { routes: [{ name: 'RootStack', state: rootStack }] }
}

const wayIn = (tab: string, screen: string) => ({
  screen: 'MainTabNavigator',
  params: { screen: tab, params: { screen, params: undefined, initial: false } },
})
const toTab = (tab: string) => ({
  screen: 'MainTabNavigator',
  params: { screen: tab, params: undefined },
})

test.each([
  ['Inbox', 2, wayIn('Home', 'Inbox')],
  // Every tab can show these: the active one is used.
  ['Login', 2, wayIn('Member', 'Login')],
  ['Login', 0, wayIn('Home', 'Login')],
  // A tab's stack is preferred to the copy that opens over the tabs.
  ['EnrollingConfirmation', 0, wayIn('Rewards', 'EnrollingConfirmation')],
  [
    'SimpleSortFilter',
    0,
    {
      screen: 'ModalSimpleSortFilterStackNavigator',
      params: { screen: 'SimpleSortFilter', params: undefined },
    },
  ],
  ['Member', 0, toTab('Member')],
  // The name of a tab and of its first screen: from another tab, the tab opens as it was left.
  ['Home', 2, toTab('Home')],
  ['Home', 0, wayIn('Home', 'Home')],
])('%s opened from tab %i', (name, tab, params) => {
  const landing = findLanding({ name }, inTab(tab))
  expect(landing).toMatchObject({ payload: { name: 'RootStack', params } })
})

test('a screen over everything opens in the root, and an unknown one nowhere', () => {
  expect(findLanding({ name: 'PopUp', params: { a: 1 } }, inTab(0))).toMatchObject({
    payload: { name: 'PopUp' },
  })
  expect(findLanding({ name: 'Parking' }, inTab(0))).toBeUndefined()
})
