import { localDatabase } from '@/core/database/localDatabase'

/** Makes the rewards of all shops load again; the old ones stay until then. */
export function clearRewardRefreshTimes() {
  const database = localDatabase.current()
  database.write(() => database.objects('Mall').update({ diningRewardLastRefreshTime: null }))
}
