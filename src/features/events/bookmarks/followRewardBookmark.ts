import { localDatabase } from '@/core/database/localDatabase'
import { store } from '@/core/state'
import { premiumEventBookmark } from '@/features/events/eventActions'

/**
 * Events of the programme are among the rewards, too, and have a bookmark in either place. Gives an event
 * the one that it has just got there, or takes it away; other rewards have no event.
 */
export function followRewardBookmark(rewardId: string, isbookmark: boolean) {
  const database = localDatabase.current()
  const event = database.objectForPrimaryKey('PremiumEvent', Number(rewardId))
  if (!event || event.isbookmark === isbookmark) return
  database.write(() => database.update('PremiumEvent', event.eventId, { isbookmark }))
  store.dispatch(premiumEventBookmark.loaded({ ...event, isbookmark }))
}
