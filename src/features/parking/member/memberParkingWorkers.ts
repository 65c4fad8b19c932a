import { requestWorker } from '@/core/requestWorker'
import { worker } from '@/core/workers'
import {
  autopaySetting,
  autopayStatus,
  memberParkingActions,
  parkedCarList,
} from './memberParkingActions'
import type { CarLists } from './memberParkingReducer'

const loadService = async () => (await import('@/features/parking/parkingService')).parkingService

async function loadCars(token: string | null): Promise<CarLists> {
  // The service would answer a visitor that the login is over.
  if (!token) return { lpnList: [], parkedCarList: [] }
  const service = await loadService()
  const { lpnList = [] } = await service.getCarPlateList(token)
  if (lpnList.length === 0) return { lpnList, parkedCarList: [] }
  const { carList = [] } = await service.getContactlessParkingInfo(token)
  return { lpnList, parkedCarList: carList.map(car => ({ ...car, validationStatus: true })) }
}

export const memberParkingWorkers = [
  requestWorker(parkedCarList, ({ payload }) => loadCars(payload.token)),
  worker(
    memberParkingActions.refreshCarInfoAfterPayment,
    async ({ payload: { token } }, { dispatch }) =>
      dispatch(await loadCars(token).then(parkedCarList.loaded, parkedCarList.failed)),
  ),
  requestWorker(autopayStatus, async ({ payload: { memberId, verifyToken } }) =>
    (await loadService()).getAutopayStatus(memberId, verifyToken),
  ),
  worker(autopaySetting.request, async ({ payload }, { dispatch }) => {
    const { memberId, verifyToken } = payload
    try {
      const service = await loadService()
      const reply = await service.setAutopayStatus(memberId, verifyToken, payload.autopayStatus)
      const answer = dispatch(autopaySetting.loaded(reply))
      await service.updateAutopayStatus(memberId, verifyToken)
      return answer
    } catch (error) {
      return dispatch(autopaySetting.failed(error))
    }
  }),
]
