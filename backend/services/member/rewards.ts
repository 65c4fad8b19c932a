/*
 * Answers the open routes for browsing rewards: the sorted list, bookmarks, details, flash deals
 * and categories. Rewards and member events are kept in separate collections, so a handler filters
 * each by its own rules, turns the matches into records and joins them only in the reply. Rewards
 * for a list or for bookmarks also pass through sortByAudience, which keeps those for selected
 * members and hotel guests apart from the general ones. A handler refuses by returning a refusal
 * in place of content, not by throwing.
 */
import { numberOf, textOf, type Fields } from '../../core/bodies'
import type { Context } from '../../core/context'
import type { Call } from '../../core/languageRoutes'
import { refusals, type Refusal } from '../../core/replies'
import { findEvent, memberEvents, type MemberEvent } from '../../world/memberEvents'
import { hasStock } from '../../world/redemptions'
import { rewardCategories } from '../../world/rewardCategories'
import {
  findReward,
  isAtMall,
  isFlashDeal,
  isGift,
  rewards,
  type Reward,
} from '../../world/rewards'
import { pickText } from '../../world/texts'
import { findMember } from '../../world/world'
import { brandBlockOf, isOnOffer, toEventRecord, toRewardRecord } from './rewardRecords'
import type { MemberRoutes } from './routes'

/**
 * Using satisfies checks the shape of each entry but keeps the two keys known, so a misspelt
 * refusal does not compile.
 */
export const refusedRewards = {
  unknownReward: {
    status: 'F2104',
    text: {
      en: 'This reward does not exist any more.',
      tc: '此獎賞已不存在。',
      sc: '该奖励已不存在。',
    },
  },
  unknownEvent: {
    status: 'F2105',
    text: {
      en: 'This event does not exist any more.',
      tc: '此活動已不存在。',
      sc: '该活动已不存在。',
    },
  },
} satisfies Record<string, Refusal>

/** The catalogue of rewards for points. */
export function addRewards(routes: MemberRoutes, context: Context): void {
  routes.open('/reward/sortedlist', call => listRewards(call, context))

  routes.open('/reward/bookmarklist', call => {
    // The ids only serve as a filter: records come in the order of the catalogue, a repeated id
    // gives one record, and an unknown id gives none.
    const ids = idsOf(call.fields.rewardIdList)
    const found = rewards.filter(({ id }) => ids.includes(id))
    // Event ids are numbers and the requested ones are texts, so without String nothing would
    // match. Events must also be on offer, a test that rewards do not get here.
    const events = memberEvents.filter(event => ids.includes(String(event.id)) && isOnOffer(event))
    // Only the general rewards share a list with the events. A bookmarked reward for another
    // audience stays in the list of that audience.
    const { general, ...others } = sortByAudience(found, call, context)
    const eventRecords = events.map(event => toEventRecord(event, call, context))
    return { rewardList: [...general, ...eventRecords], ...others }
  })

  routes.open('/reward/detail', call => {
    const id = textOf(call.fields, 'rewardId')
    // Events are looked up by number and rewards by text, so the type has to be known before the
    // search.
    if (call.fields.rewardType === 'E') {
      const event = findEvent(numberOf(call.fields, 'rewardId'))
      if (!event) return refusedRewards.unknownEvent
      const brand = brandBlockOf(event.brand, call, context)
      return { result: { ...toEventRecord(event, call, context), ...brand } }
    }
    const reward = findReward(id)
    // The type must agree with the reward found: GG1002 requested as C is refused like an unknown
    // id. The check includes reward itself, so below the return it is known to exist.
    const isAskedFor = reward && call.fields.rewardType === (isGift(reward) ? 'G' : 'C')
    if (!isAskedFor) return refusedRewards.unknownReward
    const brand = brandBlockOf(reward.brand, call, context)
    return { result: { ...toRewardRecord(reward, call, context), ...brand } }
  })

  routes.open('/reward/flashdeallist', call => {
    // Without a mall the number becomes 0, which stands for all malls.
    const mallId = numberOf(call.fields, 'mallId') ?? 0
    const deals = rewards.filter(reward => isFlashDeal(reward) && isAtMall(reward, mallId))
    return { flashDealList: deals.map(reward => toRewardRecord(reward, call, context)) }
  })

  // Each category is listed once per reward type for mall 0. One with an ofMall gets a fourth
  // item, a coupon entry with the id and parent that the category has at that mall.
  routes.open('/rewardcategory/list', ({ language }) =>
    rewardCategories.map(({ id, parentId, name, ofMall }) => ({
      rewardCategoryName: pickText(name, language),
      parentCategory: parentId === null ? true : null,
      rewardCategoryItem: [
        ...['G', 'C', 'E'].map(rewardType => ({
          rewardType,
          mallId: 0,
          rewardCategoryId: id,
          parentRewardCategoryId: parentId,
        })),
        ...(ofMall
          ? [
              {
                rewardType: 'C',
                mallId: ofMall.mallId,
                rewardCategoryId: ofMall.id,
                parentRewardCategoryId: ofMall.parentId,
              },
            ]
          : []),
      ],
    })),
  )
}

/** The ids in a body as texts, because events may be requested by number. */
export function idsOf(value: unknown): string[] {
  // Anything but an array counts as no ids, and elements of other types are dropped: [3001,
  // 'GG1002', null] becomes ['3001', 'GG1002'].
  const ids: unknown[] = Array.isArray(value) ? value : []
  return ids.filter(id => typeof id === 'string' || typeof id === 'number').map(String)
}

/** One of three types of list, for one mall or all, and optionally without sold-out rewards. */
function listRewards(call: Call, context: Context) {
  const { fields } = call
  // Only a real true switches a kind on; the text 'true' or the number 1 does not.
  const kinds = ['recommend', 'reward', 'event'].filter(kind => fields[kind] === true)
  // The code below relies on exactly one kind being on, so none and several are both refused here.
  if (kinds.length !== 1) return refusals.badInput
  const mallId = numberOf(fields, 'mallId') ?? 0
  // The mall always counts, the other two conditions only if requested. Stock is checked for the
  // same mall, so a reward that has run out at one mall can still be listed at another.
  const isWanted = (reward: Reward) =>
    isAtMall(reward, mallId) &&
    (fields.recommend !== true || reward.isRecommended === true) &&
    (fields.inventory !== true || hasStock(reward, mallId, context.world.redemptions))
  // When only events are requested, no rewards are searched, and the gift and coupon lists are
  // still sent, but empty.
  const found = fields.event === true ? [] : rewards.filter(isWanted)
  const { general, ...others } = sortByAudience(found, call, context)
  const events = fields.reward === true ? [] : listEvents(fields, mallId, call, context)
  // Recommended rewards are in a single list, the others are separated by type.
  if (fields.recommend === true) return { rewardList: [...general, ...events], ...others }
  // Only general rewards are divided by type. Those for selected members or the hotel are in the
  // other lists and do not appear here a second time.
  return {
    giftList: general.filter(({ rewardType }) => rewardType === 'G'),
    couponList: general.filter(({ rewardType }) => rewardType === 'C'),
    eventList: events,
    ...others,
  }
}

function listEvents(fields: Fields, mallId: number, call: Call, context: Context) {
  // An event may have several malls or just one; the single one is wrapped in an array so that the
  // same test as for rewards applies.
  const isThere = (event: MemberEvent) =>
    isAtMall({ mallIds: event.mallIds ?? [event.mallId] }, mallId)
  // The quota is read from the finished record, so this last filter has to come after the mapping.
  return memberEvents
    .filter(event => isOnOffer(event) && isThere(event))
    .filter(event => fields.recommend !== true || event.isRecommended === true)
    .map(event => toEventRecord(event, call, context))
    .filter(({ hasQuota }) => fields.inventory !== true || hasQuota)
}

/**
 * Separates rewards for everybody, for selected members (if the request names a member), and of the hotel.
 */
export function sortByAudience(found: Reward[], call: Call, context: Context) {
  // An undefined audience picks the rewards without isFor, which are the general ones.
  const listFor = (audience: Reward['isFor']) =>
    found
      .filter(({ isFor }) => isFor === audience)
      .map(reward => toRewardRecord(reward, call, context))
  const member = findMember(context.world, textOf(call.fields, 'memberId'))
  // A member at level 1 is known but not selected; selection starts at level 2.
  const isSelected = member !== undefined && member.memberLevelId > 1
  // Without a known member the spread adds nothing, so the key is missing. A known member who is
  // not selected gets the key with an empty list.
  return {
    general: listFor(undefined),
    ...(member && {
      selectedMemberRewardList: isSelected ? listFor('selected members') : [],
    }),
    harluneRewardList: listFor('hotel guests'),
  }
}
