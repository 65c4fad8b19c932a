import { fireEvent, screen } from '@testing-library/react-native'
import { startTestStore } from '@/core/testStore'
import {
  ORDER_BY_EXPIRE_DATE_ASC,
  ORDER_BY_REDEMPTION_OR_PURCHASE_DATE_ASC,
} from '@/features/rewards/sorting/rewardOrders'
import { renderScreen } from '@/ui/renderScreen'
import { MyGiftWalletSortingAndFilterScreen } from './MyGiftWalletSortingAndFilterScreen'
import { noFilter } from './redemptionFilter'

beforeEach(() => void startTestStore({}))

const press = (...names: string[]) =>
  names.forEach(name => fireEvent.press(screen.getByLabelText(name)))
const confirm = () => fireEvent.press(screen.getByText('Confirm'))

test('an order counts when it is confirmed', () => {
  const updateOrderBy = jest.fn()
  const moves = renderScreen(MyGiftWalletSortingAndFilterScreen, {
    headerTitle: 'Sort By',
    orderBy: ORDER_BY_REDEMPTION_OR_PURCHASE_DATE_ASC,
    updateOrderBy,
  })
  const chosen = () => screen.getByRole('radio', { checked: true })
  expect(chosen()).toHaveAccessibleName('The Oldest Redemption Date')
  press('The Nearest Expiry Date')
  expect(chosen()).toHaveAccessibleName('The Nearest Expiry Date')
  fireEvent.press(screen.getByText('Cancel'))
  expect(updateOrderBy).not.toHaveBeenCalled()
  confirm()
  expect(updateOrderBy.mock.calls).toEqual([[ORDER_BY_EXPIRE_DATE_ASC]])
  expect(moves).toEqual([['GO_BACK'], ['GO_BACK']])
})

test.each([
  { taps: [], ticked: ['ALL'] },
  {
    taps: ['Collected / Used', 'Expired'],
    ticked: ['Collected / Used', 'Expired'],
    flags: { isUsedOrCollectedFilter: true, isExpiredFilter: true },
  },
  { taps: ['Expired', 'Expired'], ticked: ['ALL'] },
  { taps: ['Expired', 'Collected / Used', 'ALL'], ticked: ['ALL'] },
])('after $taps $ticked is ticked', ({ taps, ticked, flags }) => {
  const updateFilterBy = jest.fn()
  renderScreen(MyGiftWalletSortingAndFilterScreen, {
    headerTitle: 'Filter By',
    filterBy: noFilter,
    updateFilterBy,
  })
  press(...taps)
  const boxes = screen.getAllByRole('checkbox', { checked: true })
  expect(boxes).toHaveLength(ticked.length)
  ticked.forEach(name => expect(screen.getByLabelText(name)).toBeChecked())
  confirm()
  expect(updateFilterBy.mock.calls).toEqual([[{ ...noFilter, ...flags }]])
})
