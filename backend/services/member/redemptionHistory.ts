/*
 * Lists what a member has redeemed, grouped for the newer call and split into gifts and coupons
 * for the two older ones. All three start from the same filtered and shortened history, and build
 * their records from shared pieces for texts, dates and codes. The grouping depends on one flag
 * for each redemption, which follows from its status unless it has been used. A redemption's
 * reward must still exist, since its name, picture and terms are looked up for every record.
 */
import { numberOf } from '../../core/bodies'
import type { Context } from '../../core/context'
import type { MemberCall } from '../../core/languageRoutes'
import { statusOf, type Redemption, type RedemptionStatus } from '../../world/redemptions'
import { findReward, type Reward } from '../../world/rewards'
import { pickText } from '../../world/texts'
import { toParagraph } from '../pages/html'
import type { MemberRoutes } from './routes'

/** The flag that includes each status. A call without any flag gets all of them. */
const flags: Record<RedemptionStatus, string> = {
  P: 'showRedeemed',
  R: 'showRedeemed',
  U: 'showUsed',
  C: 'showCancelled',
  E: 'showExpired',
  F: 'showExpired',
}

/** A collected gift counts as used. */
const flagOf = (one: Redemption) => (one.used ? flags.U : flags[statusOf(one)])

/**
 * The prefix of the id is enough to tell, so no reward has to be looked up.
 */
const isGift = ({ rewardId }: Redemption) => rewardId.startsWith('GG')

/** The members' redemptions, in a single list for all types, and in two older lists. */
export function addRedemptionHistory(routes: MemberRoutes, context: Context): void {
  // The limit counts all of the member's redemptions before any type or status is filtered out. Of
  // the latest 100, a call for gifts may therefore return far fewer. The filter also makes a new
  // array, so later sorting leaves the world's order alone.
  const historyOf = ({ fields, member }: MemberCall) =>
    context.world.redemptions
      .filter(({ memberId }) => memberId === member.memberId)
      .slice(0, numberOf(fields, 'numberOfLastRecord') ?? 100)

  routes.signed('/rewardredemptiontransaction/filteredlist', call => {
    const { fields } = call
    // Two flags stand for two statuses each and so appear twice here, which does no harm to the
    // includes below. Only a real true counts, not the text 'true'.
    const wanted = Object.values(flags).filter(name => fields[name] === true)
    const found = historyOf(call).filter(one => wanted.length === 0 || wanted.includes(flagOf(one)))
    // 'E' puts the redemptions that expire first in front. With any other value the order of the
    // world remains, newest first.
    if (fields.sortedBy === 'E') found.sort((one, other) => (one.lastDay < other.lastDay ? -1 : 1))

    // The lists don't overlap: open gifts, open certificates, the other open coupons, and
    // everything that is no longer open.
    const open = found.filter(isOpen)
    const certificates = open.filter(one => isCertificate(findReward(one.rewardId)!))
    const toRecords = (some: Redemption[]) => some.map(one => toRecord(one, call, context))
    return {
      giftRedemptionTransactionList: toRecords(open.filter(isGift)),
      couponRedemptionTransactionList: toRecords(
        open.filter(one => !isGift(one) && !certificates.includes(one)),
      ),
      eGiftCertificateRedemptionTransactionList: toRecords(certificates),
      usedOrExpiredRedemptionTransactionList: toRecords(found.filter(one => !isOpen(one))),
    }
  })

  routes.signed('/member/giftredemptionhistory', call => ({
    giftRedemptionTransactionList: historyOf(call)
      .filter(isGift)
      .map(one => ({
        giftId: one.rewardId,
        giftRedemptionTransactionId: one.id,
        ...describe(one, call, context),
        ...datesOf(one),
      })),
  }))

  routes.signed('/member/couponredemptionhistory', call => ({
    couponRedemptionTransactionList: historyOf(call)
      .filter(one => !isGift(one))
      .map(one => ({
        couponId: one.rewardId,
        couponRedemptionTransactionId: one.id,
        ...describe(one, call, context),
        ...codesOf(one),
        ...datesOf(one),
      })),
  }))
}

/**
 * A collected gift can still have the status 'R', but flagOf files it under showUsed, so it isn't
 * open.
 */
const isOpen = (one: Redemption) => flagOf(one) === 'showRedeemed'

/** A coupon for all malls with a common stock. */
const isCertificate = ({ id, mallIds, stock }: Reward) =>
  id.startsWith('CC') && mallIds.length === 0 && stock !== undefined

function toRecord(one: Redemption, call: MemberCall, context: Context) {
  const { id, rewardId, dollars = 0 } = one
  const dates = datesOf(one)
  // The type 'B' is for rewards with a plain price in points; those with dollars or tiers get 'N'.
  return {
    rewardRedemptionTransactionId: id,
    rewardId,
    rewardType: isGift(one) ? 'G' : 'C',
    ...describe(one, call, context),
    redeemedAmount: dollars,
    redeemType: 'points' in findReward(rewardId)! ? 'B' : 'N',
    ...dates,
    ...(isGift(one)
      ? { reserveExpiryDateForDisplay: one.lastDay }
      : {
          expiryDateForDisplay: one.lastDay,
          couponRedemptionTransactionId: id,
          ...codesOf(one),
        }),
  }
}

/** Gifts are reserved and collected, coupons are redeemed and used. */
function datesOf(one: Redemption) {
  const used = one.used?.date ?? null
  // The field redeemDatetime differs in meaning: for a gift it is the day of collection and null
  // until then, for a coupon it is the day the points were spent.
  return isGift(one)
    ? { reserveDatetime: one.date, redeemDatetime: used, reserveExpiryDate: one.lastDay }
    : { redeemDatetime: one.date, usedDatetime: used, expiryDate: one.lastDay }
}

function describe(redemption: Redemption, { language, request }: MemberCall, context: Context) {
  const { name, picture, terms } = findReward(redemption.rewardId)!
  // The points are the price of this one piece, as redeeming several creates a record for each.
  return {
    mallId: redemption.mallId,
    itemName: pickText(name, language),
    itemImage: `${context.origin(request)}/pictures/rewards/${picture}.jpg?w=400`,
    itemTnc: toParagraph(pickText(terms, language)),
    redeemedBonusPoints: redemption.points,
    cancelDatetime: redemption.cancelled ?? null,
    status: statusOf(redemption),
  }
}

/** The barriers of car parks can only scan bar codes; shops use the coupon code. */
const readAsBarCode = ['CC2007', 'CC2008']

/** The codes that are needed to use a coupon. */
export const codesOf = ({ id, rewardId }: Redemption) => ({
  refCode: `R${id}`,
  couponCode: readAsBarCode.includes(rewardId) ? null : `VAN${Number(id) * 7919}`,
})
