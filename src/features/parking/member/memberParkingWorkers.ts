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

/** How often the cars were brought up to date because something was paid or redeemed. */
let refreshes = 0
/** The polls that wait for their answers. */
let polls = 0
/** Those whose cars have reached the store. */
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
    // What was true before a payment would bring the paid fee back.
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
      // It was asked for before the last change.
      if (refresh !== refreshes) return undefined
      // A poll that was begun since knows more.
      if (shownPolls !== shownBefore) return keepFromStore(answer)
      dispatch(answer)
      // The poll has emptied the lists, and its answer does not count any more.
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
      // The request has left no setting: one that is there is newer than the answer.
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
