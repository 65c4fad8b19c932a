import { memberService } from '@/core/member/memberService'
import { requestWorker } from '@/core/requestWorker'
import { worker } from '@/core/workers'
import { areGiftsRefused, getOrderedGiftList } from '@/features/parking/rules/parkingGifts'
import {
  getRedeemStatusFromCode,
  PARKING_REDEEM_OTHER_ERRORS,
  PARKING_REDEEM_SUCCESS,
} from '@/features/parking/rules/redeemStatus'
import { loadParkingService } from '@/features/parking/service/loadParkingService'
import {
  type BonusPointOutcome,
  bonusPointRegistration,
  parkingPicture,
  parkingShopList,
  spendingGiftList,
  type SpendingOutcome,
  spendingRedemption,
} from './parkingReceiptUploadActions'

export const shopListWorkers = [
  requestWorker(
    'question',
    parkingShopList,
    ({ payload }) => memberService.getShopList(payload.mallId, null),
    {
      read: reply => reply.content.shopList,
    },
  ),
]

/** The last upload for each picture's key. Older results belong to pictures that have been replaced. */
const latestUploads = new Map<string, object>()

export const imageUploadWorkers = [
  worker(parkingPicture.request, async (action, { dispatch }) => {
    const { token, uri, imageKey } = action.payload
    latestUploads.set(imageKey, action)
    const answer = await memberService.imageUpload(token, uri).then(
      ({ status, content }) => {
        const image = status === 'S000' && content[0]
        return image
          ? parkingPicture.loaded({ imageKey, data: image })
          : parkingPicture.failed({ imageKey, data: status })
      },
      (error: unknown) => parkingPicture.failed({ imageKey, data: error }),
    )
    return latestUploads.get(imageKey) === action ? dispatch(answer) : undefined
  }),
]

type Redemption = ReturnType<typeof spendingRedemption.request>['payload']
type Outcome = Omit<SpendingOutcome, 'autoCall'>

async function redeemSpending({
  carParkRedeemHours,
  cardNo,
  ...redemption
}: Redemption): Promise<Outcome> {
  const service = await loadParkingService()
  const { autoCall: _, ...reservation } = { ...redemption, cardno: cardNo }
  const reply = await service.parkingReceiptUploadGiftReserveBySpending(reservation)
  const redemptionStatus = getRedeemStatusFromCode(reply.status)
  if (redemptionStatus !== PARKING_REDEEM_SUCCESS) return { redemptionStatus }
  return { redemptionStatus, carParkRedeemHours, freeHrTill: reply.freeHrTill }
}

export const receiptUploadWorkers = [
  worker(spendingRedemption.request, async ({ payload }, { dispatch }) => {
    const outcome = await redeemSpending(payload).catch((error: unknown): Outcome => ({
      redemptionStatus: PARKING_REDEEM_OTHER_ERRORS,
      error,
    }))
    return dispatch(spendingRedemption.finished({ ...outcome, autoCall: payload.autoCall }))
  }),
  worker(bonusPointRegistration.request, async ({ payload }, { dispatch }) => {
    const outcome = await import('./registerForPoints')
      .then(({ registerForPoints }) => registerForPoints(payload))
      .catch((): BonusPointOutcome => ({
        bonusRegistrationStatus: 'failed',
        // This text is not translated.
        bonusRegistrationErrorMessage: 'Something went wrong',
      }))
    return dispatch(bonusPointRegistration.finished(outcome))
  }),
]

export const parkingGiftListWorkers = [
  requestWorker(
    'question',
    spendingGiftList,
    async ({ payload: { mallId, token } }) => {
      const service = await loadParkingService()
      const query = { mallId, token: token ?? '', redeemType: 'S' } as const
      // Silent, as they are loaded together with the car. Pages that need them show a failure themselves.
      return service.getGiftList(query, { isSilent: true })
    },
    {
      read: ({ content }) => getOrderedGiftList(content),
      isRefused: areGiftsRefused,
    },
  ),
]
