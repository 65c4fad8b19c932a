import { store } from '@/core/state'
import { startFreeHours } from '@/features/parking/freeHours/testFreeHours'
import type { ParkedCar } from '@/features/parking/rules/parkingInfo'
import { parkingService } from '@/features/parking/service/parkingService'
import { parkedCar } from '@/features/parking/testParkedCar'
import { renderInTabs } from '@/ui/renderInTabs'
import { settle } from '@/ui/renderScreen'
import { ParkedCarDetail } from './ParkedCarDetail'

const nothing = () => undefined

const Page = ({ route }: { route: { params: { cars: ParkedCar[] } } }) => (
  <ParkedCarDetail
    parkedCarList={route.params.cars}
    lpn={null}
    canAddCar={false}
    goToParkingInfoInput={nothing}
    contactlessInfoRequest={nothing}
    controlRefreshTimer={nothing}
    onCheckOut={nothing}
  />
)

test('the free hours for spending are those of the mall where the car in front is parked', async () => {
  jest
    .spyOn(parkingService, 'getGiftList')
    .mockImplementation(({ mallId }) =>
      Promise.resolve({ status: 'S000', content: { giftList: [{ giftId: mallId }] } }),
    )
  startFreeHours()
  const [one, other] = [5, 37].map(mallId => ({ cars: [{ ...parkedCar, mallId }] }))
  const openTab = renderInTabs(Page, one!, other!)
  await settle()
  const seen = []
  for (const tab of [0, 1, 0, 1]) {
    await openTab(tab)
    seen.push(store.getState().parkingGiftList.orderedGiftList?.[0]?.giftId)
  }
  expect(seen).toEqual([5, 37, 5, 37])
})
