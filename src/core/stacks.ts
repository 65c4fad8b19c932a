/** The tabs in the order of the tab bar, each with its stack and the first route in it. */
export const tabs = [
  { name: 'Home', stack: 'HomeStack', firstRoute: 'Home' },
  { name: 'Rewards', stack: 'RewardsStack', firstRoute: 'PointCashRewardRouter' },
  { name: 'Member', stack: 'MemberStack', firstRoute: 'More' },
  { name: 'UploadReceipt', stack: 'UploadReceiptStack', firstRoute: 'Receipt' },
] as const

/** The stacks that open over the tabs, each with its name in the root stack. */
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

/** For a screen that opens in the current tab. */
export const allTabs = tabs.map(({ stack }) => stack)
