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

/** The orders by their value of `orderBy`. For any other value, the list keeps its order. */
const orders: Record<string, { dateOf: DateReader; isReversed?: boolean } | undefined> = {
  [ORDER_BY_REDEMPTION_OR_PURCHASE_DATE_ASC]: { dateOf: redemptionDateOf },
  [ORDER_BY_REDEMPTION_OR_PURCHASE_DATE_DESC]: { dateOf: redemptionDateOf, isReversed: true },
  [ORDER_BY_EXPIRE_DATE_ASC]: { dateOf: expiryDateOf },
  [ORDER_BY_EXPIRE_DATE_DESC]: { dateOf: expiryDateOf, isReversed: true },
}

/** The day in local time; undefined if there is no date. */
function dayOf(text: string | null | undefined): string | undefined {
  const date = dayjs(text || null)
  return date.isValid() ? getFormattedDate(date) : undefined
}

/** Sorts by day: items of the same day keep their order, and items without a date keep their positions. */
function sortByDay(items: Item[], orderBy: string): Item[] {
  const order = orders[orderBy]
  if (!order) return items
  const days = new Map(items.map(item => [item, dayOf(order.dateOf(item))]))
  const dated = items.filter(item => days.get(item))
  dated.sort((one, other) => days.get(one)!.localeCompare(days.get(other)!))
  const sorted = items.map(item => (days.get(item) ? dated.shift()! : item))
  return order.isReversed ? sorted.reverse() : sorted
}

/** A single sorted list, with expired and finished rewards at the end. */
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

/** Whether it is valid in several malls. */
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

/** A date without a time is valid until the end of the day. */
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

/** Gifts and e-coupons are also expired after their date; other types are not. */
export const checkIsRedemptionHistoryItemCanceledOrExpired = (item: Item) =>
  isGiftWith(item, REDEMPTION_STATUS_CANCELLED, REDEMPTION_STATUS_AUTO_REFUND) ||
  isCouponWith(item, REDEMPTION_STATUS_CANCELLED, REDEMPTION_STATUS_EXPIRED) ||
  checkIsDisplayDateExpired(item)

/** A text with a date; empty if there is none. */
function withDay(date: string | null | undefined, write: (day: string) => string): string {
  const day = dayOf(date)
  return day ? write(day) : ''
}

/** The last day, or the day on which it was used; empty if there is none. */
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

/** The status in the words of the member service; empty until they are loaded. */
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

export function getRedemptionHistoryItemRefCodeViewText(item: Item): string {
  if (!checkIsCouponRedemptionHistoryItem(item)) return ''
  const code = item.couponCode || item.refCode || item.rewardRedemptionTransactionId
  return i18n.t('txt_ref_code', { code })
}

/** The code for a shop to accept an e-coupon: a QR code for coupon codes, otherwise a bar code. */
export function getCodeObjectByUseCouponResponse(
  { couponCode, refCode, couponRedemptionTransactionId }: UsedCoupon,
  fallbackCode: string | number,
): { code: string; isQrCode: boolean } {
  return {
    code: couponCode || refCode || couponRedemptionTransactionId || String(fallbackCode),
    isQrCode: Boolean(couponCode),
  }
}

/** The button is a picture that includes its text. */
export const retrieveScanToUseIconBySettingLang = (language: LanguageCode) =>
  ({
    en: rewardImages.IMG_SCAN_TO_USE_ICON_EN,
    tc: rewardImages.IMG_SCAN_TO_USE_ICON_TC,
    sc: rewardImages.IMG_SCAN_TO_USE_ICON_SC,
  })[language]
