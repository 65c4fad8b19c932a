import { ALL_MALL } from '@/core/values/mallIds'
import { EVENT_TYPE_PREMIUM, eventDBHelper } from '@/features/events/records/eventDBHelper'
import {
  type CatalogueObject,
  createRewardObjs,
} from '@/features/rewards/rewardUtil/createRewardObjs'
import { getBookmarkId, rewardBookmarkDBHelper } from './rewardBookmarkDBHelper'
import type { RewardPage } from './rewardsActions'
import type { RewardListParams } from './rewardsReplies'
import { rewardsService } from './rewardsService'

/** Stores the events of the catalogue, and adds their data from the lists of events. */
function storeEvents(rewards: readonly CatalogueObject[]): CatalogueObject[] {
  const events = rewards.filter(reward => 'eventId' in reward)
  if (events.length === 0) return [...rewards]
  eventDBHelper.savePremiumEvents(events)
  const ids = events.map(({ eventId }) => eventId)
  const stored = eventDBHelper.fetchEvents(ALL_MALL, EVENT_TYPE_PREMIUM, null, ids)
  return rewards.map(reward => {
    const event = 'eventId' in reward && stored.find(({ eventId }) => eventId === reward.eventId)
    if (!event) return reward
    const { isHomeEvent, isMyMallsHomeEvent } = event
    return { ...reward, isHomeEvent, isMyMallsHomeEvent, isbookmark: event.isbookmark === true }
  })
}

export async function loadRewardPage(
  mallIds: readonly number[],
  params: RewardListParams,
): Promise<RewardPage> {
  const reply = await rewardsService.fetchRewards(mallIds, params)
  return {
    rewards: storeEvents(createRewardObjs(reply.rewardList)),
    startNum: reply.start_num ?? params.startNum,
    totalpages: reply.totalpages,
    availableRewardCategory: reply.availableRewardCategory,
  }
}

/** Bookmarks of rewards that don't exist any more are removed. */
export async function loadBookmarkedRewards(mallId: number): Promise<CatalogueObject[]> {
  const ids = rewardBookmarkDBHelper.getBookmarkedRewardIdsList(mallId)
  if (ids.length === 0) return []
  const { status, rewardList } = await rewardsService.fetchBookmarkedRewards(ids)
  const entries = rewardList.filter(entry => entry !== null)
  const rewards = createRewardObjs(entries)
  // An incomplete reply may be an error of the service, and must not remove any bookmarks.
  if (
    (!status || status === 'S000') &&
    rewards.length > 0 &&
    entries.length === rewardList.length
  ) {
    const found = new Set(rewards.map(getBookmarkId))
    rewardBookmarkDBHelper.removeRewardBookmarkMappingObjs(ids.filter(id => !found.has(id)))
  }
  return rewards
}
