import { fireEvent, render, screen, within } from '@testing-library/react-native'
import { startTestStore } from '@/core/testStore'
import { renderScreen } from '@/ui/renderScreen'
import { DishOrderSummary } from './DishOrderSummary'
import { DishPreOrderDetailScreen } from './DishPreOrderDetailScreen'
import { type OfferedDish, type PreOrderDish, toOrderedDish, withQuantity } from './preOrderDishes'

const offer = (id: number, en: string, price: number, qty: number): OfferedDish => ({
  id,
  spDishesName: { en, tc: `${en}（繁）`, sc: '' },
  spDishesImage: '',
  price,
  qty,
})
const pie = offer(1, 'Pie', 88, 2)
const soup = offer(2, 'Soup', 40, 9)
const updatePreOrderDishes = jest.fn<void, [PreOrderDish[]]>()
const chosen = () =>
  updatePreOrderDishes.mock.lastCall![0].map(({ id, quantity }) => `${id} x ${quantity}`)

beforeEach(() => {
  startTestStore({}, { settings: { vipLanguage: 'eng' } })
})

function change(dish: string, step: 'Increase' | 'Decrease', times: number) {
  const row = within(screen.getByLabelText(dish))
  for (let time = 0; time < times; time++) {
    fireEvent.press(row.getByRole('button', { name: `${step} Quantity` }))
  }
}

test('dishes come up to their most and go, and the form hears of each change', () => {
  const selectedDishList = withQuantity(withQuantity([], pie, 1), soup, 3)
  renderScreen(DishPreOrderDetailScreen, {
    data: [pie, soup],
    selectedDishList,
    updatePreOrderDishes,
  })
  const countIs = (count: number) =>
    expect(screen.getByRole('button', { name: `Done (${count})` })).toBeOnTheScreen()
  countIs(4)
  change('Pie', 'Increase', 3)
  countIs(5)
  change('Pie', 'Decrease', 3)
  countIs(3)
  expect(chosen()).toEqual(['2 x 3'])
  change('Pie', 'Increase', 1)
  expect(chosen()).toEqual(['2 x 3', '1 x 1'])
})

test('the summary counts up each dish, and is not there without any', () => {
  const view = render(<DishOrderSummary data={withQuantity([], { ...pie, price: 38.8 }, 3)} />)
  expect(screen.getByText('Pie x 3')).toBeOnTheScreen()
  expect(screen.getByText('$116.4')).toBeOnTheScreen()
  view.rerender(<DishOrderSummary data={[]} />)
  expect(view.toJSON()).toBeNull()
})

test('the restaurant gets a backslash before each double quote in a name', () => {
  const [dish] = withQuantity([], offer(7, 'Pot "Marinière"', 1, 1), 1)
  expect(toOrderedDish(dish!)).toMatchObject({
    sdId: 7,
    sdEn: 'Pot \\"Marinière\\"',
    sdZhs: '',
    sdQty: 1,
  })
})
