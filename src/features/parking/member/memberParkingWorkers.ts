import { requestWorker } from '@/core/requestWorker'
import { worker } from '@/core/workers'
import type { AutopayReply } from '@/features/parking/service/autopayService'
import { loadParkingService } from '@/features/parking/service/loadParkingService'
import { vehicleRemoval } from '@/features/parking/setting/vehicleDetailActions'
import {
  autopayClearBadDebt,
  autopaySetting,
  autopayStatus,
  autopayUpdate,
  memberParkingActions,
  parkedCarList,
} from './memberParkingActions'
import type { CarLists } from './memberParkingReducer'

const loadCars = () => import('./loadCars')

/** The last update after a payment or an order. */
let lastRefresh: Promise<CarLists> | undefined

/**
 * Cars from before a payment would show the paid fee again. The update after it answers instead; if that has
 * failed, the cars are asked for once more.
 */
async function findCurrentCars(find: () => Promise<CarLists>): Promise<CarLists> {
  const refreshBefore = lastRefresh
  const cars = find()
  await Promise.allSettled([cars])
  if (lastRefresh === refreshBefore) return cars
  return findCurrentCars(() => lastRefresh!.catch(find))
}

export const memberParkingWorkers = [
  requestWorker(
    'question',
    parkedCarList,
    ({ payload, meta }) =>
      findCurrentCars(async () => (await loadCars()).findParkedCars(payload.token, meta)),
    { changedBy: [vehicleRemoval] },
  ),
  worker(
    memberParkingActions.refreshCarInfoAfterPayment,
    async ({ payload }, { dispatch, getState, keepFromStore }) => {
      const refresh = loadCars().then(({ findCarsAfterPayment }) => findCarsAfterPayment(payload))
      lastRefresh = refresh
      const answer = await refresh.then(parkedCarList.loaded, parkedCarList.failed)
      // Requested before the last payment or order.
      if (refresh !== lastRefresh) return undefined
      // A regular update that was started later may have brought newer cars.
      const isAwaited = getState().memberParking.outdatedPlates.includes(payload.lpn)
      return isAwaited ? dispatch(answer) : keepFromStore(answer)
    },
  ),
  requestWorker(
    'question',
    autopayStatus,
    async ({ payload: { memberId, verifyToken }, meta }) => {
      const service = await loadParkingService()
      const { withoutPaidReceipt } = await import('./paidFees')
      return withoutPaidReceipt(await service.getAutopayStatus(memberId, verifyToken, meta))
    },
    {
      changedBy: [autopaySetting],
      isRefused: reply => (reply as AutopayReply).FA === undefined,
    },
  ),
  requestWorker(
    'order',
    autopaySetting,
    async ({ payload }, { dispatch, show }) => {
      const { memberId, verifyToken } = payload
      const service = await loadParkingService()
      const reply = await service.setAutopayStatus(memberId, verifyToken, payload.autopayStatus)
      show(autopaySetting.loaded(reply))
      const dataUpdate = await service.updateAutopayStatus(memberId, verifyToken)
      dispatch(autopayUpdate.loaded({ dataUpdate }))
      return reply
    },
    { anyStatus: true },
  ),
  requestWorker(
    'order',
    autopayUpdate,
    async ({ payload: { memberId, verifyToken } }) =>
      (await loadParkingService()).updateAutopayStatus(memberId, verifyToken),
    { read: data => ({ data }) },
  ),
  requestWorker('order', autopayClearBadDebt, async ({ payload: { memberId, verifyToken } }) =>
    (await loadParkingService()).clearAutopayBadDebt(memberId, verifyToken),
  ),
]
