import { memberUrl } from '@/core/member/memberUrl'
import {
  memberProfileHeader,
  membersHeader,
  pointDollarHeader,
  pointDollarStatusHeader,
} from '@/core/requests/headers'
import { anything, type Reader } from '@/core/requests/readers'
import { envelope, type Patience, request } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'
import { getMemberId } from '@/core/session/session'
import { REWARD_MAX_POINT_FILTER } from './rewardsFilter'
import {
  bookmarkedPage,
  cataloguePage,
  codeState,
  codeToken,
  couponHistory,
  featureCategories,
  giftHistory,
  type GiftReservation,
  type RewardListParams,
  usedCoupon,
} from './rewardsReplies'

const HISTORY_LENGTH = 100

// The pages work without these data, so failures are not shown.
const silently = { notShowTimeOutDialog: true, ignoreStatusCheck: true }
/** Silent, because the page shows the result of spending points or using a coupon. */
const withoutAlert = { isSilent: true }

function askCatalogue<Reply>(data: object, reader: Reader<Reply>) {
  const url = memberUrl('reward/allmall/v2')
  return request({ method: 'POST', url, headers: membersHeader, data }, reader, silently)
}

const everyKind = { rewardsType: 'all', sortType: 'rewards_date' }

function sendAsMember<Content>(
  path: string,
  token: string,
  data: object,
  content: Reader<Content>,
  options?: Patience,
) {
  const headers = memberProfileHeader(token)
  return request(
    { method: 'POST', url: memberUrl(path), headers, data },
    envelope(content),
    options,
  )
}

/** The older catalogue, and the rewards that a member has redeemed. */
export const rewardsService = {
  /** A part of the list, which also depends on the member. */
  fetchRewards(mallIds: readonly number[], params: RewardListParams) {
    const { startNum, endNum, isHotpick, maxPoint = REWARD_MAX_POINT_FILTER, ...others } = params
    const data = {
      ...others,
      start_num: startNum,
      end_num: endNum,
      mallId: mallIds,
      memberId: getMemberId() ?? '',
      ...(isHotpick != null && { isHotpick }),
      ...(maxPoint < REWARD_MAX_POINT_FILTER && { maxPoint }),
    }
    return askCatalogue(data, cataloguePage)
  },
  /** Loads one reward, which may have two ids. */
  fetchReward: (firstId: string, secondId: string) =>
    askCatalogue({ ...everyKind, rewardIds: [firstId, secondId] }, cataloguePage),
  rewardCategories() {
    const url = `${urls.apiGateway}featureCategory/list`
    return request({ method: 'GET', url }, featureCategories, silently)
  },
  reserveGift({ mallId, id, isGift, qty, password }: GiftReservation, token: string) {
    const path = isGift
      ? 'redemption/giftreservebybonuspoint'
      : 'redemption/couponredeembybonuspoint'
    const body = { mallId, qty, password, [isGift ? 'giftId' : 'couponId']: id }
    return sendAsMember(path, token, body, anything, withoutAlert)
  },
  giftRedemptionHistory(token: string) {
    const body = { numberOfLastRecord: HISTORY_LENGTH }
    return sendAsMember('member/giftredemptionhistory', token, body, giftHistory)
  },
  couponRedemptionHistory(token: string) {
    const body = { numberOfLastRecord: HISTORY_LENGTH }
    return sendAsMember('member/couponredemptionhistory', token, body, couponHistory)
  },
  fetchBookmarkedRewards: (rewardIds: readonly string[]) =>
    askCatalogue({ ...everyKind, rewardIds }, bookmarkedPage),

  /** Uses a coupon with the password that the shop's staff type. */
  couponUse(token: string, shopPassword: string, couponRedemptionTransactionId: string | number) {
    const body = { shopPassword, couponRedemptionTransactionId }
    return sendAsMember('coupon/use', token, body, usedCoupon, withoutAlert)
  },
  /** The content of a QR code with which a shop can accept a coupon once. */
  fetchCreateQRCodeToken(token: string, couponRedemptionTransactionId: string | number) {
    const url = `${urls.pointDollarServerApi}coupon/create`
    const headers = pointDollarHeader(token)
    const data = { couponRedemptionTransactionId }
    const record = { method: 'POST', url, headers, data } as const
    return request(record, codeToken, { isSilent: true })
  },
  /** Whether a shop has scanned the code. */
  fetchCouponRedemptionStatus(qrCodeToken: string, patience?: Patience) {
    const url = `${urls.pointDollarServerApi}coupon/status`
    const data = { token: qrCodeToken }
    const headers = pointDollarStatusHeader()
    const record = { method: 'POST', url, headers, data } as const
    return request(record, codeState, patience)
  },
}
