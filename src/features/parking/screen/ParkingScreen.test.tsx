import { CommonActions } from '@react-navigation/native'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { startEmptyDatabase } from '@/core/database/localDatabase'
import { NavigationService, type RouteParams } from '@/core/navigation'
import { startTestStore } from '@/core/testStore'
import { parking } from '@/features/parking/feature'
import { renderScreen, settle } from '@/ui/renderScreen'
import { ParkingScreen } from './ParkingScreen'

jest.mock('./MemberParkingTab', () => ({ MemberParkingTab: () => null }))
jest.mock('../setting/ParkingSettingTab', () => ({ ParkingSettingTab: () => null }))

type Params = RouteParams['Parking']

async function open(params?: Params) {
  startEmptyDatabase()
  startTestStore(
    { reducers: parking.reducers },
    {
      details: { selectedMall: 5, headerMenuItems: [], menuIndex: 0, mallInfo: null },
      allMallList: { malls: [] },
    },
  )
  renderScreen(ParkingScreen, params)
  await settle()
}

/** What a link, a card on the home page or a registration does if the screen is open. */
async function leadBack(params: NonNullable<Params>) {
  act(() => NavigationService.getNavigator()!.dispatch(CommonActions.setParams(params)))
  await settle()
}

const expectShown = (name: string, hasMalls: boolean) => {
  expect(screen.getByRole('tab', { name })).toBeSelected()
  const picker = screen.queryByRole('button', { name: 'Which mall are you going?' })
  expect(picker !== null).toBe(hasMalls)
}

test('the screen opens on the car parks, and on the tab that somebody leads to each time', async () => {
  await open()
  expectShown('Parking Lot', true)
  await leadBack({ tabIndex: 2 })
  expectShown('Setting', false)
  fireEvent.press(screen.getByRole('tab', { name: 'Parking Lot' }))
  await leadBack({ tabIndex: 2 })
  expectShown('Setting', false)
  await leadBack({ tabIndex: 0 })
  expectShown('Parking Lot', true)
})

test('the tab that the screen was opened for can be asked for again', async () => {
  await open({ tabIndex: 1 })
  expectShown('Member Parking', false)
  fireEvent.press(screen.getByRole('tab', { name: 'Parking Lot' }))
  await leadBack({ tabIndex: 1 })
  expectShown('Member Parking', false)
})

test('what a registration has to tell is told once, and leaves the tab as it is', async () => {
  const tell = jest.fn()
  await open({ tabIndex: 1 })
  await leadBack({ withAlertCallBack: tell })
  await leadBack({})
  expect(tell).toHaveBeenCalledTimes(1)
  expectShown('Member Parking', false)
})
