import 'react-native-gesture-handler/jestSetup'
import { combineReducers, configureStore } from '@reduxjs/toolkit'
import { fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { startEmptyDatabase } from '@/core/database/localDatabase'
import { i18n } from '@/core/language/i18n'
import { NavigationService, type ScreenProps } from '@/core/navigation'
import { allMallListReducer } from '@/features/malls/records/allMallListReducer'
import { mallDBHelper } from '@/features/malls/records/mallDBHelper'
import { FavoriteMallsScreen } from './FavoriteMallsScreen'
import { mallSelectionReducer } from './mallSelectionReducer'

const mall = ['Orba', 'Zarvo', 'Vesk'].map((en, index) => ({ id: index + 4, mall_name: { en } }))
const names = () => mallDBHelper.fetchSortedFavoriteMalls().map(({ mall }) => mall?.mallName?.en)
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }))
const star = (name: string) => screen.getAllByRole('checkbox', { name: `Favourite ${name}` })
const navigate = jest.fn()

beforeEach(() => {
  i18n.locale = 'en'
  startEmptyDatabase()
  mallDBHelper.createMalls({ mall }, [])
  mallDBHelper.createFavoriteMalls([{ id: 4 }, { id: 5 }])
  navigate.mockClear()
  NavigationService.setTopLevelNavigator({ dispatch: navigate })
})

function open() {
  const store = configureStore({
    reducer: combineReducers({
      allMallList: allMallListReducer,
      mallSelection: mallSelectionReducer,
    }),
  })
  const params = { reSelection: true, routeToNextScreen: 'More' }
  const props = { route: { params } } as unknown as ScreenProps<'Welcome'>
  render(
    <Provider store={store}>
      <FavoriteMallsScreen {...props} />
    </Provider>,
  )
  return store
}

test.each([
  { button: 'Confirm', order: ['Zarvo', 'Orba', 'Vesk'], selected: 5 },
  { button: 'Cancel', order: ['Orba', 'Zarvo'], selected: undefined },
])('$button leaves the favourites $order', ({ button, order, selected }) => {
  const store = open()
  fireEvent(screen.getByRole('slider', { name: 'Order Zarvo' }), 'accessibilityAction', {
    nativeEvent: { actionName: 'increment' },
  })
  fireEvent.press(star('Vesk')[0]!)
  press(button)
  expect(names()).toEqual(order)
  expect(store.getState().mallSelection.selectedMall?.id).toBe(selected)
  expect(navigate).toHaveBeenCalledWith(
    expect.objectContaining({ payload: expect.objectContaining({ name: 'More' }) as unknown }),
  )
})

test('without a favourite there is no way on', () => {
  open()
  for (const name of ['Orba', 'Zarvo']) fireEvent.press(star(name)[0]!)
  press('Confirm')
  press('Cancel')
  expect(navigate).not.toHaveBeenCalled()
  expect(names()).toEqual(['Orba', 'Zarvo'])
})
