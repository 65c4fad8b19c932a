import { requestWorker } from '@/core/requestWorker'
import type { AppDispatch } from '@/core/state'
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
