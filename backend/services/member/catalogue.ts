/*
 * Serves rewards and member events together as one list that can be filtered, sorted and paged.
 * listEntries brings both kinds into the common shape of Entry, on which filterOf and sortEntries
 * work without knowing the kind. Only the entries of the requested page are turned into rows,
 * through the toRow function that each carries. The categories in the reply come from everything
 * found, not just from that page.
 */
import dayjs from 'dayjs'
import { numberOf, type Fields } from '../../core/bodies'
import type { Context } from '../../core/context'
import type { Call } from '../../core/languageRoutes'
import { memberEvents, type MemberEvent } from '../../world/memberEvents'
import {
  EVENT_CATEGORY,
  featureCategories,
  findRewardCategory,
  rewardCategories,
} from '../../world/rewardCategories'
import { isAtMall, isFlashDeal, isGift, rewards, type Reward } from '../../world/rewards'
import { pickText } from '../../world/texts'
import { toParagraph } from '../pages/html'
import { toMemberEventRow } from './memberEventRows'
import { brandIdOf, findBrand, inventoryOf, isOnOffer, priceOf } from './rewardRecords'
import { idsOf } from './rewards'
import type { MemberRoutes } from './routes'

/** A reward or event, with the values for filtering and sorting. */
type Entry = {
  /**
   * Text for both kinds, so it can be compared with the requested ids; toEntry converts the
   * numbers of events.
   */
  id: string
  categoryId: number
  mallIds: number[]
  points: number
  /**
   * For rewards these count from today: describe adds the last one to the current date.
   */
  days: readonly [first: number, last: number]
  isRecommended?: true
  toRow: (call: Call, context: Context) => object
}

/** The older catalogue, without the usual envelope and with other names. */
export function addCatalogue(routes: MemberRoutes, context: Context): void {
  routes.file('/reward/allmall/v2', call => {
    const { fields } = call
    const ids = idsOf(fields.rewardIds)
    // A request for certain ids ignores the other filters and the sort type, and keeps the order
    // of listEntries.
    const found =
      ids.length > 0
        ? listEntries().filter(({ id }) => ids.includes(id))
        : sortEntries(listEntries().filter(filterOf(fields)), fields.sortType)

    // Counts from 0, so 0 to 9 is a page of 10 entries. Without an end, the size is at least
    // enough for the rest, and slice stops at the last entry.
    const start = numberOf(fields, 'start_num') ?? 0
    // The last entry is included.
    const size = (numberOf(fields, 'end_num') ?? found.length) - start + 1
    // An end before the start gives a size of 0 or less. The page is then empty, and the same
    // check below avoids a division by zero: 25 entries with size 10 make 3 pages.
    const page = size > 0 ? found.slice(start, start + size) : []
    return {
      status: 'S000',
      message: [''],
      start_num: start,
      totalpages: size > 0 ? Math.ceil(found.length / size) : 0,
      rewardList: page.map(({ toRow }) => toRow(call, context)),
      availableRewardCategory: rewardCategories
        .filter(({ id }) => found.some(({ categoryId }) => categoryId === id))
        .map(({ id, name }) => ({
          rewardCategoryId: id,
          rewardCategoryName: pickText(name, call.language),
        })),
    }
  })
}

/** Flash deals, and rewards for certain members, are not in this catalogue. */
function listEntries(): Entry[] {
  // A reward with tiers is filtered and sorted by the points of its first tier, and one without
  // points or tiers counts as 0.
  const ofRewards = rewards
    .filter(reward => !isFlashDeal(reward) && reward.isFor !== 'selected members')
    .map(reward => ({
      ...reward,
      points: 'points' in reward ? reward.points : 'tiers' in reward ? reward.tiers[0]![0] : 0,
      toRow: (call: Call, context: Context) => describe(reward, call, context),
    }))
  return [...ofRewards, ...memberEvents.filter(isOnOffer).map(toEntry)]
}

const toEntry = (event: MemberEvent): Entry => ({
  id: String(event.id),
  categoryId: EVENT_CATEGORY,
  mallIds: event.mallIds ?? [event.mallId],
  points: event.points ?? 0,
  days: event.enrolDays,
  isRecommended: event.isRecommended,
  toRow: (call, context) => toMemberEventRow(event, call, context),
})

function filterOf(fields: Fields): (entry: Entry) => boolean {
  const [malls, ...categories] = [fields.mallId, fields.giftCat, fields.ecouponCat].map(idsOf)
  // Gift and coupon categories form one list, so an entry needs to match just one of them.
  const categoryIds = categories.flat().map(Number)
  const [least, most] = [numberOf(fields, 'minPoint') ?? 0, numberOf(fields, 'maxPoint')]
  // An entry matches by its own category or because a feature category names its id.
  const isInCategory = ({ id, categoryId }: Entry) =>
    categoryIds.includes(categoryId) ||
    featureCategories.some(
      feature => categoryIds.includes(feature.id) && feature.rewardIds.includes(id),
    )
  // An empty list of malls or categories sets no limit, and neither does a missing maximum. The
  // bounds for points are included.
  return entry =>
    (malls!.length === 0 || malls!.some(id => isAtMall(entry, Number(id)))) &&
    (categoryIds.length === 0 || isInCategory(entry)) &&
    entry.points >= least &&
    (most === null || entry.points <= most) &&
    (fields.isHotpick !== true || entry.isRecommended === true)
}

function sortEntries(entries: Entry[], sortType: unknown): Entry[] {
  // Sorting changes the array in place, which is harmless to the world's data because listEntries
  // and the filter build new arrays.
  switch (sortType) {
    case 'rewards_end_date':
      return entries.sort((one, other) => one.days[1] - other.days[1])
    case 'points_low_to_high':
      return entries.sort((one, other) => one.points - other.points)
    case 'points_high_to_low':
      return entries.sort((one, other) => other.points - one.points)
    default:
      // Also covers a missing or unknown sort type: the latest first day leads, so -2 comes before
      // -9.
      return entries.sort((one, other) => other.days[0] - one.days[0])
  }
}

function describe(reward: Reward, { language, request }: Call, context: Context) {
  const { id, name, description, terms, categoryId, mallIds, picture, days } = reward
  const brand = findBrand(reward.brand)
  // Becomes part of the property names: a gift has giftDescription and giftTnc, other rewards have
  // couponDescription and couponTnc.
  const text = isGift(reward) ? 'gift' : 'coupon'
  return {
    rewardId: id,
    rewardName: pickText(name, language),
    [`${text}Description`]: toParagraph(pickText(description, language)),
    [`${text}Tnc`]: toParagraph(pickText(terms, language)),
    image: `${context.origin(request)}/pictures/rewards/${picture}.jpg?w=780`,
    mallId: mallIds.length === 1 ? mallIds[0] : 0,
    reserveInMall: { mallId: mallIds },
    ...inventoryOf(reward, context),
    ...priceOf(reward),
    validTill: dayjs().add(days[1], 'day').format('YYYY-MM-DD'),
    rewardCategoryId: categoryId,
    rewardCategoryName: pickText(findRewardCategory(categoryId).name, language),
    brandId: brand && brandIdOf(brand),
    isHotpick: reward.isRecommended === true,
    status: 'A',
  }
}
