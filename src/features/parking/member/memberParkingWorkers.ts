import { requestWorker } from '@/core/requestWorker'
import { worker } from '@/core/workers'
import { loadParkingService } from '@/features/parking/service/loadParkingService'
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

export const memberParkingWorkers = [
  worker(parkedCarList.request, async ({ payload }, { dispatch }) => {
    const refreshesBefore = refreshes
    const answer = await loadCars()
      .then(({ findParkedCars }) => findParkedCars(payload.token))
      .then(parkedCarList.loaded, parkedCarList.failed)
    // What was true before a payment would bring the paid fee back.
    return refreshes === refreshesBefore ? dispatch(answer) : undefined
  }),
  worker(memberParkingActions.refreshCarInfoAfterPayment, async ({ payload }, { dispatch }) => {
    refreshes++
    const answer = await loadCars()
      .then(({ findCarsAfterPayment }) => findCarsAfterPayment(payload))
      .then(parkedCarList.loaded, parkedCarList.failed)
    return dispatch(answer)
  }),
  requestWorker(autopayStatus, async ({ payload: { memberId, verifyToken } }) =>
    (await loadParkingService()).getAutopayStatus(memberId, verifyToken),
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
    autopayUpdate,
    async ({ payload: { memberId, verifyToken } }) =>
      (await loadParkingService()).updateAutopayStatus(memberId, verifyToken),
    { read: data => ({ data }) },
  ),
  requestWorker(autopayClearBadDebt, async ({ payload: { memberId, verifyToken } }) =>
    (await loadParkingService()).clearAutopayBadDebt(memberId, verifyToken),
  ),
]
