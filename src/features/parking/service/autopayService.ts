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
  unlessFault,
  type ValueOf,
} from '@/core/requests/readers'
import { type Patience, request } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'
import { UNKNOWN_SETTING } from '@/features/parking/member/autopayLockLevel'

/** A whole number, which may be a text. */
const setting = or<number | string>(id, UNKNOWN_SETTING)

/** A parking fee that could not be collected. A member who is locked out can only pay it. */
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
  /** The member's setting; 2 means off. It is missing in a refusal. */
  FA: optional(id),
  /** Together with `FA`, these flags tell how much an unpaid fee locks the member out. */
  FC: setting,
  FM: setting,
  PS: setting,
  /** The member's unpaid fees in dollars. If it is missing, that does not mean that there are none. */
  outstandingAmt: optional(number),
  outstandingRecords: or(list(outstandingRecord), []),
})
export type AutopayReply = ValueOf<typeof autopayReply>

const send = <Reply>(path: string, reader: Reader<Reply>, data: object, options?: Patience) => {
  const url = urls.autopayParkingURL + path
  return request({ method: 'POST', url, headers: autopayHeader, data }, reader, options)
}

export const autopayService = {
  getAutopayStatus: (memId: MemberId, verifytoken: string, patience?: Patience) =>
    send('/AppCheckStatus', autopayReply, { memId, verifytoken }, patience),
  /** 0 for on, 2 for off. */
  setAutopayStatus: (memId: MemberId, verifytoken: string, Autopay: 0 | 2) =>
    send(
      '/AppUpdateStatus',
      unlessFault(shape({ FA: optional(id) })),
      { memId, verifytoken, Autopay },
      // Long, because the service has to ask the card's bank.
      { customTimeout: 120_000 },
    ),
  updateAutopayStatus: (memId: MemberId, verifytoken: string) =>
    send('/AppUpdateStatus', anything, { memId, verifytoken, update: 1 }),
  clearAutopayBadDebt: (memId: MemberId, verifytoken: string) =>
    send('/AppClearBadDebt', shape({ result: or(number, -1) }), { memId, verifytoken }),
}
