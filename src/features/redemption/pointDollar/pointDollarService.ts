import { memberUrl } from '@/core/member/memberUrl'
import { membersHeader, pointDollarHeader } from '@/core/requests/headers'
import { type Patience, request, type ResponseEnvelope } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'
import type { CodeState } from '@/features/redemption/oneTimeCode/useOneTimeCode'
import { rewardsService } from '@/features/rewards/catalogue/rewardsService'

export const pointDollarService = {
  async fetchPointDollarConversionRate(): Promise<ResponseEnvelope<number | null>> {
    // The rate is the same in all languages, and is published in one.
    const url = memberUrl('pointdollar/getconversionrate', 'eng')
    return request({ method: 'POST', url, headers: membersHeader }, { ignoreStatusCheck: true })
  },
  /** The content of the QR code with which a shop can take the amount once. It is a multiple of 10. */
  fetchCreatePointDollarToken(memberToken: string, amount: number): Promise<{ token?: string }> {
    return request(
      {
        method: 'POST',
        url: `${urls.pointDollarServerApi}dollar/create`,
        headers: pointDollarHeader(memberToken),
        data: { amount },
      },
      { notShowTimeOutDialog: true },
    )
  },
  /** Whether a shop has read the code. */
  fetchPointDollarStatus(qrCodeToken: string, patience?: Patience): Promise<CodeState> {
    // The server keeps the codes of payments and of coupons together.
    return rewardsService.fetchCouponRedemptionStatus(qrCodeToken, patience)
  },
}
