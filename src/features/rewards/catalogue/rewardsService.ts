import { memberUrl } from '@/core/member/memberUrl'
import {
  memberProfileHeader,
  membersHeader,
  pointDollarHeader,
  pointDollarStatusHeader,
} from '@/core/requests/headers'
import { type Patience, request, type ResponseEnvelope } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'
import { getMemberId } from '@/core/session/session'
import { REWARD_MAX_POINT_FILTER } from '@/core/settings/constants'
import type {
  CatalogueReply,
  CategoryReply,
  CouponHistory,
  CouponState,
  GiftHistory,
  GiftReservation,
  RewardListParams,
  UsedCoupon,
} from './rewardsReplies'

/** How many redemptions a history holds at most. */
const HISTORY_LENGTH = 100

// Pages do without what these bring; nobody has to hear of a failure.
const silently = { notShowTimeOutDialog: true, ignoreStatusCheck: true }
/** The page that spends points, or uses a coupon, says itself what has become of it. */
const withoutAlert = { isSilent: true }

function askCatalogue(data: object) {
  const url = memberUrl('reward/allmall/v2')
  return request<CatalogueReply>({ method: 'POST', url, headers: membersHeader, data }, silently)
}

function askForIds(rewardIds: readonly string[]) {
  return askCatalogue({ rewardsType: 'all', sortType: 'rewards_date', rewardIds })
}

function askAsMember<Content>(
  path: string,
  token: string,
  data: object,
  options?: Patience,
): Promise<ResponseEnvelope<Content>> {
  const headers = memberProfileHeader(token)
  return request({ method: 'POST', url: memberUrl(path), headers, data }, options)
}

/** The older catalogue, and what becomes of the rewards that a member has redeemed. */
export const rewardsService = {
  /** A part of the list; what it holds depends on the member, too. */
  fetchRewards(mallIds: readonly number[], params: RewardListParams): Promise<CatalogueReply> {
    const { startNum, endNum, isHotpick, maxPoint = REWARD_MAX_POINT_FILTER, ...others } = params
    return askCatalogue({
      ...others,
      start_num: startNum,
      end_num: endNum,
      mallId: mallIds,
      memberId: getMemberId() ?? '',
      ...(isHotpick != null && { isHotpick }),
      ...(maxPoint < REWARD_MAX_POINT_FILTER && { maxPoint }),
    })
  },
  /** Looks one reward up, which may have two ids. */
  fetchReward: (firstId: string, secondId: string) => askForIds([firstId, secondId]),
  rewardCategories(): Promise<CategoryReply> {
    return request({ method: 'GET', url: `${urls.apiGateway}featureCategory/list` }, silently)
  },
  reserveGift(
    { mallId, id, isGift, qty, password }: GiftReservation,
    token: string,
  ): Promise<ResponseEnvelope> {
    const path = isGift
      ? 'redemption/giftreservebybonuspoint'
      : 'redemption/couponredeembybonuspoint'
    const body = { mallId, qty, password, [isGift ? 'giftId' : 'couponId']: id }
    return askAsMember(path, token, body, withoutAlert)
  },
  giftRedemptionHistory(token: string): Promise<ResponseEnvelope<GiftHistory | null>> {
    const body = { numberOfLastRecord: HISTORY_LENGTH }
    return askAsMember('member/giftredemptionhistory', token, body)
  },
  couponRedemptionHistory(token: string): Promise<ResponseEnvelope<CouponHistory | null>> {
    const body = { numberOfLastRecord: HISTORY_LENGTH }
    return askAsMember('member/couponredemptionhistory', token, body)
  },
  fetchBookmarkedRewards: askForIds,

  /** A shop takes a coupon with the password that its staff types. */
  couponUse(
    token: string,
    shopPassword: string,
    couponRedemptionTransactionId: string,
  ): Promise<ResponseEnvelope<UsedCoupon | null>> {
    const body = { shopPassword, couponRedemptionTransactionId }
    return askAsMember('coupon/use', token, body, withoutAlert)
  },
  /** The content of the QR code under which a shop can take a coupon once. */
  fetchCreateQRCodeToken(
    token: string,
    couponRedemptionTransactionId: string,
  ): Promise<{ token?: string }> {
    return request({
      method: 'POST',
      url: `${urls.pointDollarServerApi}coupon/create`,
      headers: pointDollarHeader(token),
      data: { couponRedemptionTransactionId },
    })
  },
  /** Whether a shop has read the code. */
  fetchCouponRedemptionStatus(qrCodeToken: string, patience?: Patience): Promise<CouponState> {
    return request(
      {
        method: 'POST',
        url: `${urls.pointDollarServerApi}coupon/status`,
        headers: pointDollarStatusHeader(),
        data: { token: qrCodeToken },
      },
      patience,
    )
  },
}
