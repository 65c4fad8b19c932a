import { memberUrl } from '@/core/member/memberUrl'
import { membersHeader, pointDollarHeader } from '@/core/requests/headers'
import { number, optional, shape } from '@/core/requests/readers'
import { type Patience, request } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'
import { codeToken } from '@/features/rewards/catalogue/rewardsReplies'
import { rewardsService } from '@/features/rewards/catalogue/rewardsService'

/** The rate is used whatever the status says. */
const rateReply = shape({ content: optional(number) })

export const pointDollarService = {
  async fetchPointDollarConversionRate(patience?: Patience) {
    // The rate is the same in all languages, and only available in one.
    const url = memberUrl('pointdollar/getconversionrate', 'eng')
    const options = { ...patience, ignoreStatusCheck: true }
    return request({ method: 'POST', url, headers: membersHeader }, rateReply, options)
  },
  /** The content of a QR code with which a shop can take the amount, a multiple of 10, once. */
  fetchCreatePointDollarToken(memberToken: string, amount: number) {
    return request(
      {
        method: 'POST',
        url: `${urls.pointDollarServerApi}dollar/create`,
        headers: pointDollarHeader(memberToken),
        data: { amount },
      },
      codeToken,
      { notShowTimeOutDialog: true },
    )
  },
  fetchPointDollarStatus(qrCodeToken: string, patience?: Patience) {
    // The server treats the codes of payments like those of coupons.
    return rewardsService.fetchCouponRedemptionStatus(qrCodeToken, patience)
  },
}
