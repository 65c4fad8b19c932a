/** The stack of each tab, in the tab bar's order, and the route where it begins. */
export const tabs = [
  { name: 'Home', stack: 'HomeStack', firstRoute: 'Home' },
  { name: 'Rewards', stack: 'RewardsStack', firstRoute: 'PointCashRewardRouter' },
  { name: 'Member', stack: 'MemberStack', firstRoute: 'More' },
  { name: 'UploadReceipt', stack: 'UploadReceiptStack', firstRoute: 'Receipt' },
] as const

/** The stacks that open over the tabs, each under its own name in the root stack. */
export const modalStacks = [
  { name: 'WelcomeNavigator', stack: 'WelcomeStack' },
  { name: 'ModalFullDialogStackNavigator', stack: 'ModalFullDialogStack' },
  { name: 'ModalSimpleSortFilterStackNavigator', stack: 'ModalSimpleSortFilterStack' },
  { name: 'SortingAndFilterStackNavigator', stack: 'SortingAndFilterStack' },
  {
    name: 'MyGiftWalletSortingAndFilterStackNavigator',
    stack: 'MyGiftWalletSortingAndFilterStack',
  },
  { name: 'ModalReceiptFilterStackNavigator', stack: 'ModalReceiptFilterStack' },
  {
    name: 'ModalEnrollingConfirmationStackNavigator',
    stack: 'ModalEnrollingConfirmationStack',
  },
] as const

export type TabName = (typeof tabs)[number]['name']
export type TabStack = (typeof tabs)[number]['stack']
export type StackName = TabStack | (typeof modalStacks)[number]['stack'] | 'RootNavigator'

/** For a screen that opens in the tab where the shopper is. */
export const allTabs = tabs.map(({ stack }) => stack)
