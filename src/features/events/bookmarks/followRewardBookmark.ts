import { localDatabase } from '@/core/database/localDatabase'
import { store } from '@/core/state'
import { premiumEventBookmark } from '@/features/events/eventActions'

/** The programme's events are also listed among the rewards: a bookmark there is copied to the event. */
export function followRewardBookmark(rewardId: string, isbookmark: boolean) {
  const database = localDatabase.current()
  const event = database.objectForPrimaryKey('PremiumEvent', Number(rewardId))
  if (!event || event.isbookmark === isbookmark) return
  database.write(() => database.update('PremiumEvent', event.eventId, { isbookmark }))
  store.dispatch(premiumEventBookmark.loaded({ ...event, isbookmark }))
}
