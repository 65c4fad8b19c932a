import dayjs from 'dayjs'
import type { ResponseEnvelope } from '@/core/requests/request'
import { getVipMallNameByMall } from '@/features/malls/records/mallNames'
import type { UsedCoupon } from '@/features/rewards/catalogue/rewardsReplies'
import { readRedemptions } from './readRedemptions'
import { checkIsMasterLevelRedemptionHistoryItem } from './redemptionHistoryHelpers'
import { redemptionStatus } from './redemptionHistoryRecord'

type TransactionId = string | number

/** The e-coupons that a shop may have taken, though its answer was lost. */
const unanswered = new Set<TransactionId>()

/**
 * What a shop's answer says, from the member's own record of a coupon that was used. Nothing where the
 * records don't show it, or can't be read.
 */
export async function findUse(loginToken: string, transactionId: TransactionId) {
  const patience = { isSilent: true, customTimeout: 5000 }
  const redemptions = await readRedemptions(loginToken, patience).catch(() => [])
  const record = redemptions.find(
    // The older pages know it as a text.
    one => String(one.rewardRedemptionTransactionId) === String(transactionId),
  )
  if (record?.status !== redemptionStatus.REDEMPTION_STATUS_USED) return undefined
  const usedDate = record.usedDatetime || dayjs().format('YYYY-MM-DD HH:mm:ss')
  const content: UsedCoupon = {
    couponCode: record.couponCode,
    refCode: record.refCode,
    couponRedemptionTransactionId: record.couponRedemptionTransactionId,
    usedDate,
    redeemDatetime: usedDate,
    usedShopLogo: record.itemImage,
    // Where several malls take it, the record does not say which of them has.
    usedMallName: checkIsMasterLevelRedemptionHistoryItem(record)
      ? ''
      : getVipMallNameByMall(record.mallId),
    itemName: record.itemName,
  }
  return { status: 'S000', message: '', content }
}

/** How a shop has taken an e-coupon whose answer was lost, once the member's records show it. */
export async function findLostUse(loginToken: string, transactionId: TransactionId) {
  if (!unanswered.has(transactionId)) return undefined
  const use = await findUse(loginToken, transactionId)
  if (use) unanswered.delete(transactionId)
  return use
}

/**
 * Lets a shop take an e-coupon, which it can do once: after a lost answer it would refuse the coupon that
 * it has taken. The member's records then answer in its place.
 */
export async function takeCoupon(
  ask: () => Promise<ResponseEnvelope<UsedCoupon>>,
  loginToken: string,
  transactionId: TransactionId,
) {
  try {
    const reply = await ask()
    if (reply.status === 'S000') unanswered.delete(transactionId)
    return (await findLostUse(loginToken, transactionId)) ?? reply
  } catch (failure) {
    unanswered.add(transactionId)
    const use = await findLostUse(loginToken, transactionId)
    if (use) return use
    throw failure
  }
}
