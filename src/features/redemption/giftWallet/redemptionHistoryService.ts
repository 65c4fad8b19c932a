import { memberUrl } from '@/core/member/memberUrl'
import { memberProfileHeader } from '@/core/requests/headers'
import { envelope, type Patience, request } from '@/core/requests/request'
import { usedCoupon } from '@/features/rewards/catalogue/rewardsReplies'
import { redemptionLists } from './redemptionHistoryRecord'

const HISTORY_LENGTH = 200

export const redemptionHistoryService = {
  /** The member's redemptions: all of them, unless some of the flags are set. */
  postRetrieveRedemptionHistory(
    token: string,
    sortedBy: string,
    showUsed: boolean,
    showExpired: boolean,
    showRedeemed: boolean,
    showCancelled: boolean,
    patience?: Patience,
  ) {
    const flags = { showUsed, showExpired, showRedeemed, showCancelled }
    return request(
      {
        method: 'POST',
        url: memberUrl('rewardredemptiontransaction/filteredlist'),
        headers: memberProfileHeader(token),
        data: { numberOfLastRecord: HISTORY_LENGTH, sortedBy, ...flags },
      },
      envelope(redemptionLists),
      patience,
    )
  },
  /** Silent, as the page shows a failure. The service has its own name for the transaction's id. */
  postUseCoupon(
    token: string,
    shopPassword: string,
    couponRedemptionTransactionId: string | number,
  ) {
    return request(
      {
        method: 'POST',
        url: memberUrl('coupon/use'),
        headers: memberProfileHeader(token),
        data: { shopPassword, couponRedemptionTransactionId },
      },
      envelope(usedCoupon),
      { isSilent: true },
    )
  },
}
