import { requestWorker } from '@/core/requestWorker'
import type { AppDispatch } from '@/core/state'
import { worker } from '@/core/workers'
import type { AutopayReply } from '@/features/parking/service/autopayService'
import { loadParkingService } from '@/features/parking/service/loadParkingService'
import { vehicleRemoval } from '@/features/parking/setting/vehicleDetailActions'
import { UNKNOWN_SETTING } from './autopayLockLevel'
import {
  autopayClearBadDebt,
  autopaySetting,
  autopayStatus,
  autopayUpdate,
  memberParkingActions,
  parkedCarList,
} from './memberParkingActions'

const loadCars = () => import('./loadCars')

/** The number of updates after a payment or an order. */
let refreshes = 0
/** The number of regular updates that are waiting for an answer. */
let polls = 0
/** The number of regular updates whose cars have reached the store. */
let shownPolls = 0

const poll = requestWorker(
  'question',
  parkedCarList,
  async ({ payload, meta }) => (await loadCars()).findParkedCars(payload.token, meta),
  { changedBy: [vehicleRemoval] },
)

export const memberParkingWorkers = [
  worker(parkedCarList.request, async (request, api) => {
    const refreshesBefore = refreshes
    polls++
    // An answer from before a payment would show the paid fee again.
    const dispatch: AppDispatch = answer => {
      if (refreshes !== refreshesBefore) return api.keepFromStore(answer)
      if (parkedCarList.loaded.match(answer)) shownPolls++
      return api.dispatch(answer)
    }
    const answer = await poll.run(request, { ...api, dispatch })
    polls--
    return answer
  }),
  worker(
    memberParkingActions.refreshCarInfoAfterPayment,
    async ({ payload }, { dispatch, keepFromStore }) => {
      const hasOvertakenPoll = polls > 0
      const shownBefore = shownPolls
      const refresh = ++refreshes
      const answer = await loadCars()
        .then(({ findCarsAfterPayment }) => findCarsAfterPayment(payload))
        .then(parkedCarList.loaded, parkedCarList.failed)
      // Requested before the last payment or order.
      if (refresh !== refreshes) return undefined
      // A regular update that was started later has newer data.
      if (shownPolls !== shownBefore) return keepFromStore(answer)
      dispatch(answer)
      // The regular update has emptied the lists, and its own answer will be ignored.
      if (hasOvertakenPoll && parkedCarList.failed.match(answer)) {
        dispatch(
          memberParkingActions.requestParkedCarList({ token: payload.token }, { isSilent: true }),
        )
      }
      return answer
    },
  ),
  requestWorker(
    'question',
    autopayStatus,
    async ({ payload: { memberId, verifyToken }, meta }, { getState }) => {
      const service = await loadParkingService()
      const { withoutPaidReceipt } = await import('./paidFees')
      const reply = await service.getAutopayStatus(memberId, verifyToken, meta)
      const status = await withoutPaidReceipt(reply)
      // The request has cleared this setting, so if there is one now, it is newer than the answer.
      const { FA } = getState().memberParking.autopayStatus
      return FA === UNKNOWN_SETTING ? status : { ...status, FA }
    },
    { onlyLatest: true, isRefused: reply => (reply as AutopayReply).FA === undefined },
  ),
  worker(autopaySetting.request, async ({ payload }, { dispatch }) => {
    const { memberId, verifyToken } = payload
    try {
      const service = await loadParkingService()
      const reply = await service.setAutopayStatus(memberId, verifyToken, payload.autopayStatus)
      const answer = dispatch(autopaySetting.loaded(reply))
      const dataUpdate = await service.updateAutopayStatus(memberId, verifyToken)
      dispatch(autopayUpdate.loaded({ dataUpdate }))
      return answer
    } catch (error) {
      return dispatch(autopaySetting.failed(error))
    }
  }),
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
