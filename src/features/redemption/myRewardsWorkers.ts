import { localDatabase } from '@/core/database/localDatabase'
import { requestWorker } from '@/core/requestWorker'
import { myRewardsClearing } from './myRewardsActions'

function clearMyRewards() {
  const database = localDatabase.current()
  database.write(() => database.objects('MyReward').delete())
}

export const myRewardsWorkers = [requestWorker(myRewardsClearing, clearMyRewards)]
