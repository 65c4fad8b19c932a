import { localDatabase } from '@/core/database/localDatabase'

/** Makes the rewards of all shops load again; until then the old ones stay. */
export function clearRewardRefreshTimes() {
  const database = localDatabase.current()
  database.write(() => database.objects('Mall').update({ diningRewardLastRefreshTime: null }))
}
