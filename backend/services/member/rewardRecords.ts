/*
 * Builds the records in which gifts, coupons and events appear in the lists of rewards. All of
 * them are made for one caller, whose language selects the texts and whose request gives the
 * origin of the pictures. Names, brand, price and inventory are put together by small functions
 * whose results are spread into the record. Prices and stock are separate exports, so that other
 * replies can show the same figures.
 */
import dayjs from 'dayjs'
import type { Context } from '../../core/context'
import type { Call } from '../../core/languageRoutes'
import { toServiceDate } from '../../world/dates'
import { isEnrolmentOver, type MemberEvent } from '../../world/memberEvents'
import { stockOf } from '../../world/redemptions'
import { EVENT_CATEGORY, findRewardCategory } from '../../world/rewardCategories'
import { isGift, type Reward } from '../../world/rewards'
import { brands, findCategory, type Brand } from '../../world/shops'
import { numberedNames, numberedTexts, pickText, sameText } from '../../world/texts'
import { toParagraph } from '../pages/html'
import { toMemberEventRow } from './memberEventRows'

/**
 * Only these two parts of a call are needed, so anything that has them can be passed.
 */
type Caller = Pick<Call, 'language' | 'request'>

/** A part of every stock is reserved. */
const RESERVED = 5

/**
 * The id depends on the position in the list: the first brand is 601. Inserting or moving a brand
 * changes the ids of those behind it.
 */
export const brandIdOf = (brand: Brand) => String(601 + brands.indexOf(brand))

export const findBrand = (key: string | undefined) => brands.find(brand => brand.key === key)

/** A gift or coupon in the lists of the programme. */
export function toRewardRecord(reward: Reward, { language, request }: Caller, context: Context) {
  const { id, categoryId, mallIds, days } = reward
  const category = findRewardCategory(categoryId).name
  const kind = isGift(reward) ? 'gift' : 'coupon'
  // The days are offsets from today, so offers move along with the calendar. On 10 March, the days
  // -5 and 20 give a period from the start of 5 March to the end of 30 March.
  const [first, last] = days.map(day => dayjs().add(day, 'day'))
  // Some keys depend on the kind, such as giftId or couponId. A reward of exactly one mall names
  // it in mallId; with several malls or none that is 0, and the list of malls tells the rest.
  return {
    rewardType: isGift(reward) ? 'G' : 'C',
    rewardId: id,
    [`${kind}Id`]: id,
    [`${kind}CategoryId`]: String(categoryId),
    [`${kind}CategoryName`]: pickText(category, language),
    ...numberedTexts('rewardCategoryName', category),
    ...namesOf(reward, { language, request }),
    ...brandOf(reward.brand),
    image: `${context.origin(request)}/pictures/rewards/${reward.picture}.jpg?w=780`,
    description: toParagraph(pickText(reward.description, language)),
    tnc: toParagraph(pickText(reward.terms, language)),
    ...priceOf(reward),
    mallId: mallIds.length === 1 ? mallIds[0] : 0,
    [isGift(reward) ? 'reserveInMall' : 'enableInMall']: { mallId: mallIds },
    ...inventoryOf(reward, context),
    startDate: toServiceDate(first?.startOf('day')),
    endDate: toServiceDate(last?.endOf('day')),
    hotpick: reward.isRecommended === true,
    selectedMemberReward: reward.isFor === 'selected members',
    harluneReward: reward.isFor === 'hotel guests',
    extraFunction: reward.isFor === 'hotel guests' ? 'R' : '',
    status: 'A',
  }
}

/** The same for an event; its last day is that of the enrolment. */
export function toEventRecord(event: MemberEvent, caller: Caller, context: Context) {
  const row = toMemberEventRow(event, caller, context)
  const points = event.points ?? 0
  // An event's own list of malls goes first. Without one its single mall is used, and mall 0
  // becomes an empty list.
  const mallIds = event.mallIds ?? (event.mallId === 0 ? [] : [event.mallId])
  // The row is spread first, so fields of the same name below replace those of the row.
  return {
    ...row,
    rewardType: 'E',
    rewardId: String(event.id),
    eventName: row.name,
    ...numberedNames(event.name),
    ...numberedTexts('rewardCategoryName', findRewardCategory(EVENT_CATEGORY).name),
    ...brandOf(event.brand),
    type: 'B',
    redeemBonusPoints: [
      { memberLevelId: 1, redeemBonusPointsBalance: points, bonus_point: points },
    ],
    enableInMall: { mallId: mallIds },
    unlimitedInventory: false,
    hasQuota: row.eventSessionList.some(({ remainQuota }) => remainQuota > 0),
    hotpick: event.isRecommended === true,
  }
}

export const isOnOffer = (event: MemberEvent) => !isEnrolmentOver(event)

/** The brand at the top of a reward's page. */
export function brandBlockOf(
  key: string | undefined,
  { language, request }: Caller,
  context: Context,
) {
  const brand = findBrand(key)
  // Without a brand the block has no fields at all, unlike brandOf, which keeps its fields and
  // fills them with null and empty names.
  if (!brand) return {}
  return {
    rewardBrandId: brandIdOf(brand),
    rewardBrandName: pickText(brand.name, language),
    rewardBrandCategoryName: pickText(findCategory(brand).name, language),
    rewardBrandThumbnailUrl: `${context.origin(request)}/pictures/shops/${brand.key}-logo.png?w=200`,
  }
}

function brandOf(key: string | undefined) {
  const brand = findBrand(key)
  const id = brand ? brandIdOf(brand) : null
  return { brandId: id, ...numberedTexts('brandName', brand?.name ?? sameText('')) }
}

function namesOf({ id, name, lacksSimplifiedName }: Reward, { language }: Caller) {
  const kind = id.startsWith('GG') ? 'gift' : 'coupon'
  if (!lacksSimplifiedName) {
    return { [`${kind}Name`]: pickText(name, language), ...numberedNames(name) }
  }
  // Without a simplified name, callers who read simplified Chinese get the traditional one, and
  // just two numbered names are given.
  const known = language === 'sch' ? name.tc : pickText(name, language)
  return { [`${kind}Name`]: known, rewardName: known, nameLang1: name.en, nameLang2: name.tc }
}

/** The prices, in no particular order; the oldest type of record has the points of each price only once. */
export function priceOf(reward: Reward) {
  // A reward has one of three kinds of price: points, dollars or tiers. Checking for the field
  // also tells the compiler which kind is left, so the tiers at the end need no check.
  if ('points' in reward) {
    const { points } = reward
    const entry = { memberLevelId: 1, redeemBonusPointsBalance: points, bonus_point: points }
    return { type: 'B', redeemBonusPoints: [entry] }
  }
  if ('dollars' in reward) {
    const [before, now] = reward.dollars
    // The discount in whole percent: from 200 to 150 dollars it is 100 - 75 = 25.
    const discountRate = Math.round(100 - (now / before) * 100)
    const redeemWithCash = { originalAmount: before, redeemAmount: now, discountRate }
    return { type: 'H', redeemWithCash }
  }
  const isOfOldestKind = reward.id === 'GG1012'
  // The numbers are given before the order is reversed, so tier '1' is still the first entry of
  // the reward. The route that redeems by tier relies on the same counting.
  const tiers = reward.tiers.map(([points, amount], index) => ({
    tier: String(index + 1),
    bonusPoints: points,
    ...(!isOfOldestKind && { bonus_point: points }),
    amount,
  }))
  // Reversing changes the new array from map and leaves the reward's own tiers untouched.
  return { type: 'N', redeemBonusPointsWithCash: tiers.reverse() }
}

export function inventoryOf(reward: Reward, { world }: Context) {
  if (!reward.stock) return { unlimitedInventory: true, inventoryMode: 'M' }
  // What is left follows from the redemptions so far, so it is worked out anew for every record.
  const stock = stockOf(reward, world.redemptions)
  // The total counts the pieces that can be had, while the level of each mall includes the
  // reserve: 12 pieces are shown as a level of 17 with 5 reserved. A level below zero is shown as
  // 0.
  return {
    unlimitedInventory: false,
    // A coupon with a common stock is valid in all malls.
    inventoryMode: reward.mallIds.length === 0 ? 'S' : 'M',
    totalInventory: stock.reduce((sum, { pieces }) => sum + pieces, 0),
    inventory: stock.map(({ mallId, pieces }) => ({
      mallId,
      stockLevel: Math.max(0, pieces + RESERVED),
      reservedStockLevel: RESERVED,
    })),
  }
}
