import { memberUrl } from '@/core/member/memberUrl'
import { memberProfileHeader } from '@/core/requests/headers'
import { type Patience, request, type ResponseEnvelope } from '@/core/requests/request'
import type { RedemptionHistoryRecord, UseCouponResponse } from './redemptionHistoryRecord'

/** How many redemptions the wallet shows at most. */
const HISTORY_LENGTH = 200

/** The lists may be missing. */
export type RedemptionHistoryLists = {
  giftRedemptionTransactionList?: RedemptionHistoryRecord[]
  couponRedemptionTransactionList?: RedemptionHistoryRecord[]
  eGiftCertificateRedemptionTransactionList?: RedemptionHistoryRecord[]
  usedOrExpiredRedemptionTransactionList?: RedemptionHistoryRecord[]
}

export const redemptionHistoryService = {
  /** What the member has redeemed: everything, unless some of the flags are set. */
  postRetrieveRedemptionHistory(
    token: string,
    sortedBy: string,
    showUsed: boolean,
    showExpired: boolean,
    showRedeemed: boolean,
    showCancelled: boolean,
    patience?: Patience,
  ): Promise<ResponseEnvelope<RedemptionHistoryLists | null>> {
    const flags = { showUsed, showExpired, showRedeemed, showCancelled }
    return request(
      {
        method: 'POST',
        url: memberUrl('rewardredemptiontransaction/filteredlist'),
        headers: memberProfileHeader(token),
        data: { numberOfLastRecord: HISTORY_LENGTH, sortedBy, ...flags },
      },
      patience,
    )
  },
  /**
   * Uses an e-coupon at the shop whose code was scanned. The service calls the record's
   * `rewardRedemptionTransactionId` by another name. Who asks says that there is no connection.
   */
  postUseCoupon(
    token: string,
    shopPassword: string,
    couponRedemptionTransactionId: string,
  ): Promise<ResponseEnvelope<UseCouponResponse | null>> {
    return request(
      {
        method: 'POST',
        url: memberUrl('coupon/use'),
        headers: memberProfileHeader(token),
        data: { shopPassword, couponRedemptionTransactionId },
      },
      { isSilent: true },
    )
  },
}
