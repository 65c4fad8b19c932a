import type { MemberId } from '@/core/member/memberReplies'
import { logFailure } from '@/core/reports/reportFailure'
import { digest } from '@/core/requests/digest'
import type { CarInfo } from '@/features/parking/car/carInfo'
import { getParkingInfo, type ReportedCar } from '@/features/parking/rules/parkingInfo'
import type { AutopayReply } from '@/features/parking/service/autopayService'
import { secureStorage } from '@/platform/secureStorage'

/** Identifies a fee by what it is for. The amount may change, and any card can pay it. */
type Fee = {
  id: string
  /** Where the car parks would charge it again. */
  place: string
}

type Stay = Pick<CarInfo, 'carPlate' | 'carParkId' | 'driveInDateTime'>

export function feeOfStay({ carPlate, carParkId, driveInDateTime }: Stay): Fee {
  const place = `${carPlate}, ${carParkId}`
  return { place, id: `${place}, ${driveInDateTime}` }
}

/** If a member has several unpaid receipts, only the first one is charged. */
export const feeOfReceipt = (receiptNo: string, memberId: MemberId): Fee => ({
  place: `receipt, ${memberId}`,
  id: receiptNo,
})

/** After this time, the car parks know what the member has paid. */
const TIME_TO_LEARN = 15 * 60_000

const logged = logFailure('The phone has kept no note of a paid parking fee')

/** Without the member, because each stay is only paid once. */
const keyOf = ({ place }: Fee) => digest(`paid fee: ${place}`)

/** The fees that were paid recently, stored in case the app is restarted. */
export const paidFees = {
  async add(fee: Fee, paidAt = Date.now()) {
    const note = JSON.stringify({ id: fee.id, paidAt })
    await secureStorage.setItem(keyOf(fee), note).catch(logged)
  },
  async has(fee: Fee): Promise<boolean> {
    const text = await secureStorage.getItem(keyOf(fee)).catch(logged)
    if (!text) return false
    const { id, paidAt } = JSON.parse(text) as { id: string; paidAt: number }
    const age = Date.now() - paidAt
    // If the clock was set back, the age is unknown.
    const isValid = age >= 0 && age < TIME_TO_LEARN
    if (!isValid) await paidFees.remove(fee)
    return isValid && id === fee.id
  },
  async remove(fee: Fee) {
    await secureStorage.removeItem(keyOf(fee)).catch(logged)
  },
}

/** Removes a fee that was paid already, as the car parks may not know of the payment yet. */
export async function withoutPaidFee<Car extends ReportedCar>(car: Car): Promise<Car> {
  const fee = feeOfStay(getParkingInfo(car))
  if (car.outstandingAmt === 0) await paidFees.remove(fee)
  else if (await paidFees.has(fee)) return { ...car, outstandingAmt: 0 }
  return car
}

/** The same for unpaid fees of earlier stays. */
export async function withoutPaidReceipt(reply: AutopayReply): Promise<AutopayReply> {
  const fee = feeOfReceipt(reply.outstandingRecords[0]?.receiptNo ?? '', reply.memId)
  if (reply.outstandingAmt === 0) await paidFees.remove(fee)
  else if (await paidFees.has(fee)) {
    // With `PS` 0, the member is not locked out.
    return { ...reply, PS: 0, outstandingAmt: 0, outstandingRecords: [] }
  }
  return reply
}
