import { localDatabase } from '@/core/database/localDatabase'
import type { NewRecords, Records } from '@/core/database/records'
import type { ResponseEnvelope } from '@/core/requests/request'
import { createStoredDate } from '@/core/values/dateWindows'
import { generateUUID } from '@/core/values/formatting'
import type {
  CouponHistory,
  CouponRedemption,
  GiftHistory,
  GiftRedemption,
  UsedCoupon,
} from '@/features/rewards/catalogue/rewardsReplies'
import {
  getDateFromFullString,
  getSortedMyRewardItems,
  REWARDS_COUPON,
  REWARDS_GIFT,
} from '@/features/rewards/rewardUtil/myRewards'

export type MyReward = Records['MyReward']

/** The date without its time, as the rewards show no times. */
const toDay = (text?: string | null) => createStoredDate(getDateFromFullString(text), 'YYYY-MM-DD')

/** The id of the stored record, so that it is updated and keeps fields that the new values do not contain. */
function findId(name: 'MyReward' | 'CouponUsed', rewardTransactionId: string): string {
  const [stored] = localDatabase.current().objects(name).filter({ rewardTransactionId })
  return stored?.id ?? generateUUID()
}

const readRedemption = (redemption: GiftRedemption | CouponRedemption, transactionId: string) => ({
  id: findId('MyReward', transactionId),
  rewardTransactionId: transactionId,
  mallId: redemption.mallId,
  title: redemption.itemName,
  image: redemption.itemImage,
  tnc: redemption.itemTnc,
  bonusPoint: redemption.redeemedBonusPoints,
  redeemDatetime: toDay(redemption.redeemDatetime),
  cancelDatetime: toDay(redemption.cancelDatetime),
  status: redemption.status,
  isDeleted: false,
})

const readGift = (gift: GiftRedemption): NewRecords['MyReward'] => ({
  ...readRedemption(gift, gift.giftRedemptionTransactionId),
  rewardId: gift.giftId,
  reserveDatetime: toDay(gift.reserveDatetime),
  reserveExpiryDate: toDay(gift.reserveExpiryDate),
  type: REWARDS_GIFT,
})

const readCoupon = (coupon: CouponRedemption): NewRecords['MyReward'] => ({
  ...readRedemption(coupon, coupon.couponRedemptionTransactionId),
  rewardId: coupon.couponId,
  refCode: coupon.refCode,
  couponCode: coupon.couponCode,
  usedDatetime: toDay(coupon.usedDatetime),
  expiryDate: toDay(coupon.expiryDate),
  type: REWARDS_COUPON,
})

export const myRewardDBHelper = {
  /** Replaces the stored gifts. */
  saveGiftHistory({ content }: ResponseEnvelope<GiftHistory>) {
    const gifts = content.giftRedemptionTransactionList.map(readGift)
    localDatabase.current().replace('MyReward', { type: REWARDS_GIFT }, gifts)
  },
  /** The same for e-coupons. */
  saveCouponHistory({ content }: ResponseEnvelope<CouponHistory>) {
    const coupons = content.couponRedemptionTransactionList.map(readCoupon)
    localDatabase.current().replace('MyReward', { type: REWARDS_COUPON }, coupons)
  },
  saveCouponUse({ content }: ResponseEnvelope<UsedCoupon>, transactionId: string) {
    const { redeemDatetime, usedShopLogo, usedMallName, itemName, refCode, couponCode } = content
    const database = localDatabase.current()
    database.write(() =>
      database.upsert('CouponUsed', {
        id: findId('CouponUsed', transactionId),
        rewardTransactionId: transactionId,
        usedDate: toDay(redeemDatetime),
        usedShopLogo,
        usedMallName,
        itemName,
        refCode,
        couponCode,
      }),
    )
  },
  /** Rewards that can still be used come first. */
  fetchMyRewards: (): MyReward[] =>
    getSortedMyRewardItems(localDatabase.current().objects('MyReward')),
  fetchUsedCouponByTransactionId(transactionId: string): Records['CouponUsed'] | null {
    const coupons = localDatabase.current().objects('CouponUsed')
    return coupons.find(coupon => coupon.rewardTransactionId === transactionId) ?? null
  },
}
