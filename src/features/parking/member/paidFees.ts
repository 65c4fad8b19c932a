import type { MemberId } from '@/core/member/memberReplies'
import { logFailure } from '@/core/reports/reportFailure'
import { digest } from '@/core/requests/digest'
import type { CarInfo } from '@/features/parking/car/carInfo'
import { getParkingInfo, type ReportedCar } from '@/features/parking/rules/parkingInfo'
import type { AutopayReply } from '@/features/parking/service/autopayService'
import { secureStorage } from '@/platform/secureStorage'

/** A fee by what it is for. How much it is may change, and any card may pay it. */
type Fee = {
  id: string
  /** Where the car parks would ask for it again. */
  place: string
}

type Stay = Pick<CarInfo, 'carPlate' | 'carParkId' | 'driveInDateTime'>

export function feeOfStay({ carPlate, carParkId, driveInDateTime }: Stay): Fee {
  const place = `${carPlate}, ${carParkId}`
  return { place, id: `${place}, ${driveInDateTime}` }
}

/** Of the receipts that a member has left to pay, the first alone is asked for. */
export const feeOfReceipt = (receiptNo: string, memberId: MemberId): Fee => ({
  place: `receipt, ${memberId}`,
  id: receiptNo,
})

/** The car parks know by then what the member has paid. */
const TIME_TO_LEARN = 15 * 60_000

const logged = logFailure('The phone has kept no note of a paid parking fee')

/** Whose car it is does not matter: a stay is paid once. */
const keyOf = ({ place }: Fee) => digest(`paid fee: ${place}`)

/** What was paid of late, which outlives a restart. */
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
    // Nobody can tell how old it is once the clock was set back.
    const isValid = age >= 0 && age < TIME_TO_LEARN
    if (!isValid) await paidFees.remove(fee)
    return isValid && id === fee.id
  },
  async remove(fee: Fee) {
    await secureStorage.removeItem(keyOf(fee)).catch(logged)
  },
}

/** A car as it was reported, which asks for nothing that is paid. Car parks are slow to learn of it. */
export async function withoutPaidFee<Car extends ReportedCar>(car: Car): Promise<Car> {
  const fee = feeOfStay(getParkingInfo(car))
  if (car.outstandingAmt === 0) await paidFees.remove(fee)
  else if (await paidFees.has(fee)) return { ...car, outstandingAmt: 0 }
  return car
}

/** The same for what a member owes for earlier stays. */
export async function withoutPaidReceipt(reply: AutopayReply): Promise<AutopayReply> {
  const fee = feeOfReceipt(reply.outstandingRecords[0]?.receiptNo ?? '', reply.memId)
  if (reply.outstandingAmt === 0) await paidFees.remove(fee)
  else if (await paidFees.has(fee)) {
    // Without this flag, nothing locks the member.
    return { ...reply, PS: 0, outstandingAmt: 0, outstandingRecords: [] }
  }
  return reply
}
