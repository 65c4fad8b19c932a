import type { LangText } from '@/core/database/records'
import type { MemberId } from '@/core/member/memberReplies'
import { autopayHeader } from '@/core/requests/headers'
import { type Patience, request } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'

/** A parking fee that could not be collected. */
export type OutstandingRecord = {
  receiptNo: string
  lpn: string
  mallName?: LangText | null
  carParkId: number | string
  mallId: number
  driveOutTime: string
  cardType?: number
  cardNo?: string
  validationStatus?: boolean
}

type Flag = number | string

export type AutopayReply = {
  result: number
  memId: string
  /** The member's setting: off is 2. Together, the four tell how far a debt locks the member. */
  FA: Flag
  FC: Flag
  FM: Flag
  PS: Flag
  /** What the member owes, in dollars. */
  outstandingAmt: number
  outstandingRecords: OutstandingRecord[]
}

const ask = <Reply>(path: string, data: object, options?: Patience) => {
  const url = urls.autopayParkingURL + path
  return request<Reply>({ method: 'POST', url, headers: autopayHeader, data }, options)
}

/** The service that collects the members' parking fees by itself. */
export const autopayService = {
  getAutopayStatus: (memId: MemberId, verifytoken: string, patience?: Patience) =>
    ask<AutopayReply>('/AppCheckStatus', { memId, verifytoken }, patience),
  /** 0 for on, 2 for off. */
  setAutopayStatus: (memId: MemberId, verifytoken: string, Autopay: 0 | 2) =>
    ask<{ FA?: AutopayReply['FA'] }>(
      '/AppUpdateStatus',
      { memId, verifytoken, Autopay },
      // The service asks the card's bank first.
      { customTimeout: 120_000 },
    ),
  /** Lets the car parks know of a new setting. */
  updateAutopayStatus: (memId: MemberId, verifytoken: string) =>
    ask<unknown>('/AppUpdateStatus', { memId, verifytoken, update: 1 }),
  clearAutopayBadDebt: (memId: MemberId, verifytoken: string) =>
    ask<{ result?: number }>('/AppClearBadDebt', { memId, verifytoken }),
}
