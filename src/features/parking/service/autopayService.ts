import type { MemberId } from '@/core/member/memberReplies'
import { autopayHeader } from '@/core/requests/headers'
import {
  anything,
  flag,
  id,
  langText,
  list,
  number,
  optional,
  or,
  type Reader,
  shape,
  text,
  type ValueOf,
} from '@/core/requests/readers'
import { type Patience, request } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'
import { UNKNOWN_SETTING } from '@/features/parking/member/autopayLockLevel'

/** A whole number, or a text that holds one. */
const setting = or<number | string>(id, UNKNOWN_SETTING)

/** A parking fee that could not be collected. A member who is locked can do nothing but pay it. */
const outstandingRecord = shape({
  /** Sent back as it came. */
  receiptNo: id as Reader<string>,
  lpn: or(text, ''),
  mallName: optional(langText),
  carParkId: or(id, ''),
  mallId: or(number, 0),
  driveOutTime: or(text, ''),
  cardType: optional(number),
  cardNo: optional(text),
  validationStatus: optional(flag),
})
export type OutstandingRecord = ValueOf<typeof outstandingRecord>

const autopayReply = shape({
  result: or(number, -1),
  memId: or(id, ''),
  /** The member's setting: off is 2. A refusal has none. */
  FA: optional(id),
  /** Together with it, these tell how far a debt locks the member. */
  FC: setting,
  FM: setting,
  PS: setting,
  /** What the member owes, in dollars. A reply without it does not say that this is nothing. */
  outstandingAmt: optional(number),
  outstandingRecords: or(list(outstandingRecord), []),
})
export type AutopayReply = ValueOf<typeof autopayReply>

const send = <Reply>(path: string, reader: Reader<Reply>, data: object, options?: Patience) => {
  const url = urls.autopayParkingURL + path
  return request({ method: 'POST', url, headers: autopayHeader, data }, reader, options)
}

/** The service that collects the members' parking fees by itself. */
export const autopayService = {
  getAutopayStatus: (memId: MemberId, verifytoken: string, patience?: Patience) =>
    send('/AppCheckStatus', autopayReply, { memId, verifytoken }, patience),
  /** 0 for on, 2 for off. */
  setAutopayStatus: (memId: MemberId, verifytoken: string, Autopay: 0 | 2) =>
    send(
      '/AppUpdateStatus',
      shape({ FA: optional(id) }),
      { memId, verifytoken, Autopay },
      // The service asks the card's bank first.
      { customTimeout: 120_000 },
    ),
  /** Lets the car parks know of a new setting. */
  updateAutopayStatus: (memId: MemberId, verifytoken: string) =>
    send('/AppUpdateStatus', anything, { memId, verifytoken, update: 1 }),
  clearAutopayBadDebt: (memId: MemberId, verifytoken: string) =>
    send('/AppClearBadDebt', shape({ result: or(number, -1) }), { memId, verifytoken }),
}
