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

/** The number of regular updates that are waiting for an answer. */
let polls = 0
/** The last update after a payment or an order. */
let lastRefresh: Promise<CarLists> | undefined

/** Cars from before a payment would show the paid fee again, so the update after it answers instead. */
async function findCurrentCars(find: () => Promise<CarLists>): Promise<CarLists> {
  const refreshBefore = lastRefresh
  const cars = find()
  await Promise.allSettled([cars])
  return lastRefresh === refreshBefore ? cars : findCurrentCars(() => lastRefresh!)
}

export const memberParkingWorkers = [
  requestWorker(
    'question',
    parkedCarList,
    ({ payload, meta }) => {
      polls++
      const find = async () => (await loadCars()).findParkedCars(payload.token, meta)
      return findCurrentCars(find).finally(() => polls--)
    },
    { changedBy: [vehicleRemoval] },
  ),
  worker(
    memberParkingActions.refreshCarInfoAfterPayment,
    async ({ payload }, { dispatch, getState, keepFromStore }) => {
      const hasOvertakenPoll = polls > 0
      const refresh = loadCars().then(({ findCarsAfterPayment }) => findCarsAfterPayment(payload))
      lastRefresh = refresh
      const answer = await refresh.then(parkedCarList.loaded, parkedCarList.failed)
      // Requested before the last payment or order.
      if (refresh !== lastRefresh) return undefined
      // A regular update that was started later has brought newer cars.
      const isAwaited = getState().memberParking.outdatedPlates.includes(payload.lpn)
      if (!isAwaited) return keepFromStore(answer)
      dispatch(answer)
      // The overtaken update will not count, and its answer may still take long.
      if (hasOvertakenPoll && parkedCarList.failed.match(answer)) {
        dispatch(parkedCarList.request({ token: payload.token }, { isSilent: true }))
      }
      return answer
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
