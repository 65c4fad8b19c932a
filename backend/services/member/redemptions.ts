/*
 * Turns points into gifts and coupons, and marks coupons as used in a shop. The routes for
 * redeeming find the price of one piece and pass it to redeem, which checks the order, adds the
 * records and takes the points. The check and the redemption are exported separately, so that an
 * order can be examined before its cash part is paid. Handlers return either a refusal or the
 * content of the reply, and the world's list of redemptions is the shared state behind both the
 * history and the stock.
 */
import { numberOf, textOf } from '../../core/bodies'
import type { Context } from '../../core/context'
import type { MemberCall } from '../../core/languageRoutes'
import { refusals, type Refusal } from '../../core/replies'
import { toServiceDate } from '../../world/dates'
import { findMall } from '../../world/malls'
import {
  balanceOf,
  POINT_DOLLARS_FOR_A_POINT,
  spendPoints,
  type PointAction,
} from '../../world/points'
import { couponCodeOf, lastDayOf, statusOf, stockOf, storesTaking } from '../../world/redemptions'
import { findReward, isAtMall, isGift, type Reward } from '../../world/rewards'
import { pickText } from '../../world/texts'
import { codesOf } from './redemptionHistory'
import { refusedRewards } from './rewards'
import type { MemberRoutes } from './routes'

/**
 * The satisfies clause checks every entry as a Refusal and still keeps the names of the keys, so a
 * misspelt one is a type error.
 */
export const refusedRedemptions = {
  wrongPassword: {
    status: 'F605',
    text: {
      en: 'The password is incorrect. Please try again.',
      tc: '密碼不正確，請重新輸入。',
      sc: '密码不正确，请重新输入。',
    },
  },
  tooFewPieces: {
    status: 'F2111',
    text: {
      en: 'There are not enough left. Please choose another mall or fewer pieces.',
      tc: '存貨不足，請選擇其他商場或減少數量。',
      sc: '库存不足，请选择其他商场或减少数量。',
    },
  },
  tooFewPoints: {
    status: 'F2112',
    text: {
      en: 'You do not have enough points for this reward.',
      tc: '您的積分不足以換領此獎賞。',
      sc: '您的积分不足以兑换该奖励。',
    },
  },
  paidWithCash: {
    status: 'F2113',
    text: {
      en: 'This reward has to be paid for first.',
      tc: '請先為此獎賞付款。',
      sc: '请先为该奖励付款。',
    },
  },
  wrongShop: {
    status: 'F2114',
    text: {
      en: 'This coupon is not valid at this shop.',
      tc: '此優惠券不適用於此商店。',
      sc: '该优惠券不适用于此店铺。',
    },
  },
  usedCoupon: {
    status: 'F2115',
    text: {
      en: 'This coupon cannot be used any more.',
      tc: '此優惠券已不能使用。',
      sc: '该优惠券已无法使用。',
    },
  },
} satisfies Record<string, Refusal>

/** Redeeming rewards for points, and using coupons. */
export function addRedemptions(routes: MemberRoutes, context: Context): void {
  routes.signed('/redemption/giftreservebybonuspoint', call =>
    redeemForPoints(textOf(call.fields, 'giftId'), call, context),
  )
  routes.signed('/redemption/couponredeembybonuspoint', call =>
    redeemForPoints(textOf(call.fields, 'couponId'), call, context),
  )

  // Prices that include dollars are handled by the payment service.
  routes.signed('/redemption/rewardreserveredeembytier', call => {
    const { fields } = call
    const reward = findReward(textOf(fields, 'rewardId'))
    if (!reward || !('tiers' in reward)) return refusedRewards.unknownReward
    // Tiers are counted from 1 in the request: '2' reads index 1. A missing tier gives index -1,
    // which finds nothing and is refused as bad input.
    const tier = reward.tiers[(numberOf(fields, 'tier') ?? 0) - 1]
    const action = isGift(reward) ? 'P' : 'R'
    if (!tier || fields.redeemAction !== action) return refusals.badInput
    const [points, dollars] = tier
    // Nothing has been changed yet at this point, so the refusal leaves no trace.
    if (dollars > 0) return refusedRedemptions.paidWithCash
    return redeem({ reward, points, action: 'N' }, call, context)
  })

  routes.signed('/coupon/use', call => {
    const { fields, language, member, request } = call
    // The owner is part of the search, so a coupon of another member is simply not found.
    const coupon = context.world.redemptions.find(
      one =>
        one.id === textOf(fields, 'couponRedemptionTransactionId') &&
        one.memberId === member.memberId &&
        one.rewardId.startsWith('CC'),
    )
    if (!coupon) return refusals.notFound
    // This comes before the shop's code is compared, so a used coupon is reported as such whatever
    // code is entered.
    if (statusOf(coupon) !== 'R') return refusedRedemptions.usedCoupon
    const password = textOf(fields, 'shopPassword')
    // Just the shops that take this coupon are compared. The correct code of any other shop ends
    // in wrongShop.
    const store = storesTaking(coupon).find(one => couponCodeOf(one) === password)
    if (!store) return refusedRedemptions.wrongShop

    // The coupon is the very record in the world, not a copy, so this assignment is what uses it
    // up. From now on its status is no longer 'R'.
    coupon.used = { date: toServiceDate(), store }
    // The codes follow from the id alone: 730000 gives R730000 and, unless the coupon is read as a
    // bar code, VAN5780870000.
    return {
      couponRedemptionTransactionId: coupon.id,
      redeemDatetime: coupon.used.date,
      usedDate: coupon.used.date,
      usedShopLogo: `${context.origin(request)}/pictures/shops/${store.brand.key}-logo.png?w=200`,
      usedMallName: pickText(findMall(store.mallId)!.name, language),
      itemName: pickText(findReward(coupon.rewardId)!.name, language),
      ...codesOf(coupon),
    }
  })

  // Every member gets the same discount once in a flash deal.
  routes.signed('/cashreward/cashcampaigndetail', ({ language }) => ({
    cashCampaignId: 9001,
    usageLimitPerMember: 1,
    description: pickText(campaign, language),
    discountValue: 50,
    targetAmount: 800,
  }))

  routes.open('/pointdollar/getconversionrate', () => POINT_DOLLARS_FOR_A_POINT)
}

/**
 * Declared after the function that needs it, which works because the handler reads it when a
 * request comes in and not while the module loads.
 */
const campaign = {
  en: 'HK$50 off your first flash deal of HK$800 or more',
  tc: '首次限時搶購滿 HK$800 減 HK$50',
  sc: '首次限时抢购满 HK$800 减 HK$50',
}

function redeemForPoints(id: string, call: MemberCall, context: Context) {
  const reward = findReward(id)
  // Rewards priced in dollars or tiers have no points field and are treated like unknown ones
  // here.
  if (!reward || !('points' in reward)) return refusedRewards.unknownReward
  const order = { reward, points: reward.points, action: isGift(reward) ? 'G' : 'C' } as const
  return redeem(order, call, context)
}

/** A reward, with the price of one piece. */
export type RedemptionOrder = {
  reward: Reward
  points: number
  dollars?: number
  action: PointAction
}

/** The member, with the mall, quantity and password from the request. */
export type Redeemer = Pick<MemberCall, 'fields' | 'member'>

/** The reason why a member can't have a reward; undefined if it may be paid for. */
export function findProblem(
  { reward, points }: RedemptionOrder,
  { fields, member }: Redeemer,
  { world }: Context,
): Refusal | undefined {
  // A missing mall counts as 0, the value for all malls. A missing quantity also becomes 0, but
  // that fails the range of 1 to 99 below.
  const mallId = numberOf(fields, 'mallId') ?? 0
  const quantity = numberOf(fields, 'qty') ?? 0
  // A reward of several malls needs one of them as its place; a coupon for all malls has no place.
  const isPlace = mallId === 0 ? reward.mallIds.length === 0 : findMall(mallId)?.participates
  if (quantity < 1 || quantity > 99 || !isPlace || !isAtMall(reward, mallId))
    return refusals.badInput
  if (fields.password !== member.account.password) return refusedRedemptions.wrongPassword
  // A common stock has a single entry with mall 0, which fits any mall; otherwise the mall's own
  // entry is taken. Without an entry no limit applies.
  const left = stockOf(reward, world.redemptions).find(
    one => one.mallId === 0 || one.mallId === mallId,
  )
  if (left && left.pieces < quantity) return refusedRedemptions.tooFewPieces
  // The balance has to cover the whole order: two pieces at 450 points need 900.
  if (balanceOf(member) < points * quantity) return refusedRedemptions.tooFewPoints
  return undefined
}

/**
 * Takes the points and creates the redemptions, however the cash part is paid. Each piece gets its own
 * record, as it is collected or used separately.
 */
export function redeem(order: RedemptionOrder, redeemer: Redeemer, context: Context) {
  // The check is repeated here for every caller, and nothing is changed before it has passed.
  const problem = findProblem(order, redeemer, context)
  if (problem) return problem
  const { reward, points, dollars, action } = order
  const { fields, member } = redeemer
  const { world } = context
  const mallId = numberOf(fields, 'mallId') ?? 0
  const quantity = numberOf(fields, 'qty') ?? 0
  const { memberId } = member
  const date = toServiceDate()
  // Ids continue from the length of the list: with 8 redemptions, two new pieces get 730008 and
  // 730009. They stay unique as long as no record is removed from the list.
  const pieces = Array.from({ length: quantity }, (_, index) => ({
    id: String(730_000 + world.redemptions.length + index),
    memberId,
    rewardId: reward.id,
    mallId,
    points,
    dollars,
    date,
    lastDay: lastDayOf(reward),
  }))
  // New records go in front, as the history takes its latest entries from the start of the list.
  // Adding them also lowers the stock, which is worked out from the redemptions.
  world.redemptions.unshift(...pieces)
  // All pieces are booked as one movement, so the price is multiplied by the quantity here, while
  // each record keeps the price of one.
  spendPoints(member, { action, points: points * quantity, mallId, title: reward.name }, world)
  // Null is the success; a refusal has been returned further up.
  return null
}
