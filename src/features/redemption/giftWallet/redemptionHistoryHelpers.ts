import dayjs from 'dayjs'
import { i18n } from '@/core/language/i18n'
import type { LanguageCode } from '@/core/language/languageCodes'
import { getFormattedDate } from '@/core/values/dates'
import { MASTER_LEVEL_MALL_ID } from '@/core/values/mallIds'
import type { UsedCoupon } from '@/features/rewards/catalogue/rewardsReplies'
import { E_COUPON_REWARD, GIFT_REWARD } from '@/features/rewards/pointCashRewardUtil/rewardTypes'
import {
  ORDER_BY_EXPIRE_DATE_ASC,
  ORDER_BY_EXPIRE_DATE_DESC,
  ORDER_BY_REDEMPTION_OR_PURCHASE_DATE_ASC,
  ORDER_BY_REDEMPTION_OR_PURCHASE_DATE_DESC,
} from '@/features/rewards/sorting/rewardOrders'
import type { EnumValues } from '@/features/settings/settingsActions'
import { rewardImages } from '@/ui/rewardImages'
import {
  type RedemptionHistoryLists,
  redemptionStatus,
  type RedemptionHistoryRecord,
} from './redemptionHistoryRecord'

const {
  REDEMPTION_STATUS_RESERVED,
  REDEMPTION_STATUS_REDEEMED,
  REDEMPTION_STATUS_USED,
  REDEMPTION_STATUS_CANCELLED,
  REDEMPTION_STATUS_EXPIRED,
  REDEMPTION_STATUS_AUTO_REFUND,
} = redemptionStatus

type Item = RedemptionHistoryRecord
type DateReader = (item: Item) => string | null | undefined

const redemptionDateOf: DateReader = item => item.redeemDatetime || item.reserveDatetime
const expiryDateOf: DateReader = item => item.reserveExpiryDate || item.expiryDate

/** What is asked for by `orderBy`; any other order leaves the list as it came. */
const orders: Record<string, { dateOf: DateReader; isReversed?: boolean } | undefined> = {
  [ORDER_BY_REDEMPTION_OR_PURCHASE_DATE_ASC]: { dateOf: redemptionDateOf },
  [ORDER_BY_REDEMPTION_OR_PURCHASE_DATE_DESC]: { dateOf: redemptionDateOf, isReversed: true },
  [ORDER_BY_EXPIRE_DATE_ASC]: { dateOf: expiryDateOf },
  [ORDER_BY_EXPIRE_DATE_DESC]: { dateOf: expiryDateOf, isReversed: true },
}

/** The local day, or nothing where there is no date. */
function dayOf(text: string | null | undefined): string | undefined {
  const date = dayjs(text || null)
  return date.isValid() ? getFormattedDate(date) : undefined
}

/** By days alone: what happened on one day stays as it came. Items without a date keep their places. */
function sortByDay(items: Item[], orderBy: string): Item[] {
  const order = orders[orderBy]
  if (!order) return items
  const days = new Map(items.map(item => [item, dayOf(order.dateOf(item))]))
  const dated = items.filter(item => days.get(item))
  dated.sort((one, other) => days.get(one)!.localeCompare(days.get(other)!))
  const sorted = items.map(item => (days.get(item) ? dated.shift()! : item))
  return order.isReversed ? sorted.reverse() : sorted
}

/** One list in the wanted order, in which everything that is over comes last. */
export function groupRedemptionHistoryResponseIntoSingleList(
  {
    giftRedemptionTransactionList: gifts,
    couponRedemptionTransactionList: coupons,
    eGiftCertificateRedemptionTransactionList: certificates,
    usedOrExpiredRedemptionTransactionList: over,
  }: RedemptionHistoryLists,
  orderBy: string,
): Item[] {
  return [
    ...sortByDay([...gifts, ...coupons, ...certificates], orderBy),
    ...sortByDay(over, orderBy),
  ]
}

export const checkIsGiftRedemptionHistoryItem = (item: Item) => item.rewardType === GIFT_REWARD

export const checkIsCouponRedemptionHistoryItem = (item: Item) =>
  item.rewardType === E_COUPON_REWARD

/** Whether it counts in several malls. */
export const checkIsMasterLevelRedemptionHistoryItem = (item: Item) =>
  item.mallId === MASTER_LEVEL_MALL_ID

export function getRedemptionHistoryDisplayExpiryDate(item: Item): string {
  if (checkIsGiftRedemptionHistoryItem(item)) {
    return item.reserveExpiryDateForDisplay || item.reserveExpiryDate || ''
  }
  if (checkIsCouponRedemptionHistoryItem(item)) {
    return item.expiryDateForDisplay || item.expiryDate || ''
  }
  return ''
}

/** A date without a time counts until the end of its day. */
export function checkIsDisplayDateExpired(item: Item): boolean {
  const text = getRedemptionHistoryDisplayExpiryDate(item)
  const expiry = dayjs(text || null)
  return (text.includes(':') ? expiry : expiry.endOf('day')).isBefore(dayjs())
}

const isGiftWith = (item: Item, ...statuses: string[]) =>
  checkIsGiftRedemptionHistoryItem(item) && statuses.includes(item.status)

const isCouponWith = (item: Item, ...statuses: string[]) =>
  checkIsCouponRedemptionHistoryItem(item) && statuses.includes(item.status)

export const checkIsGiftRedemptionHistoryItemReserved = (item: Item) =>
  isGiftWith(item, REDEMPTION_STATUS_RESERVED)

export const checkIsGiftRedemptionHistoryItemRedeemed = (item: Item) =>
  isGiftWith(item, REDEMPTION_STATUS_REDEEMED)

export const checkIsCouponRedemptionHistoryItemRedeemed = (item: Item) =>
  isCouponWith(item, REDEMPTION_STATUS_REDEEMED)

export const checkIsCouponRedemptionHistoryItemUsed = (item: Item) =>
  isCouponWith(item, REDEMPTION_STATUS_USED)

/** Also whatever is past its date, by which kinds other than these two don't go. */
export const checkIsRedemptionHistoryItemCanceledOrExpired = (item: Item) =>
  isGiftWith(item, REDEMPTION_STATUS_CANCELLED, REDEMPTION_STATUS_AUTO_REFUND) ||
  isCouponWith(item, REDEMPTION_STATUS_CANCELLED, REDEMPTION_STATUS_EXPIRED) ||
  checkIsDisplayDateExpired(item)

/** A line about a date, which is empty where there is none. */
function withDay(date: string | null | undefined, write: (day: string) => string): string {
  const day = dayOf(date)
  return day ? write(day) : ''
}

/** Until when it counts, or when it was used; empty where there is no such date. */
export function getRedemptionHistoryItemDateViewText(item: Item): string {
  const usedOn = (date?: string | null) => withDay(date, day => `${i18n.t('txt_used_on')} ${day}`)
  if (checkIsGiftRedemptionHistoryItemRedeemed(item)) return usedOn(item.redeemDatetime)
  if (checkIsCouponRedemptionHistoryItemUsed(item)) return usedOn(item.usedDatetime)
  const isDue =
    checkIsGiftRedemptionHistoryItemReserved(item) ||
    checkIsCouponRedemptionHistoryItemRedeemed(item) ||
    checkIsRedemptionHistoryItemCanceledOrExpired(item)
  if (!isDue) return ''
  return withDay(getRedemptionHistoryDisplayExpiryDate(item), date =>
    i18n.t('txt_expiry_on', { date }),
  )
}

/** What has become of it, in the words of the member service; empty until the app has them. */
export function retrieveStatusTextByRedemptionHistoryItemAndEnumValue(
  item: Item,
  enumValuesInfo: EnumValues | null,
): string {
  const isCoupon = checkIsCouponRedemptionHistoryItem(item)
  const names = isCoupon
    ? enumValuesInfo?.CouponRedemptionTransactionStatus
    : enumValuesInfo?.GiftRedemptionTransactionStatus
  const wasHad = item.status === (isCoupon ? REDEMPTION_STATUS_USED : REDEMPTION_STATUS_REDEEMED)
  const missed = isCoupon ? REDEMPTION_STATUS_EXPIRED : REDEMPTION_STATUS_AUTO_REFUND
  const status = !wasHad && checkIsDisplayDateExpired(item) ? missed : item.status
  return names?.find(({ value }) => value === status)?.name.toUpperCase() ?? ''
}

/** The number by which a shop finds an e-coupon. */
export function getRedemptionHistoryItemRefCodeViewText(item: Item): string {
  if (!checkIsCouponRedemptionHistoryItem(item)) return ''
  const code = item.couponCode || item.refCode || item.rewardRedemptionTransactionId
  return i18n.t('txt_ref_code', { code })
}

/** What a shop reads to take an e-coupon: coupon codes as QR codes, all others as bar codes. */
export function getCodeObjectByUseCouponResponse(
  { couponCode, refCode, couponRedemptionTransactionId }: UsedCoupon,
  fallbackCode: string | number,
): { code: string; isQrCode: boolean } {
  return {
    code: couponCode || refCode || couponRedemptionTransactionId || String(fallbackCode),
    isQrCode: Boolean(couponCode),
  }
}

/** The button is a picture, its words included. */
export const retrieveScanToUseIconBySettingLang = (language: LanguageCode) =>
  ({
    en: rewardImages.IMG_SCAN_TO_USE_ICON_EN,
    tc: rewardImages.IMG_SCAN_TO_USE_ICON_TC,
    sc: rewardImages.IMG_SCAN_TO_USE_ICON_SC,
  })[language]
