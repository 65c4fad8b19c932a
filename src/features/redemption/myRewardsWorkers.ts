import { localDatabase } from '@/core/database/localDatabase'
import { type Dispatching, worker } from '@/core/workers'
import { actionCreators, myRewardsAnswers } from './myRewardsActions'

function clearMyRewards({ dispatch }: Dispatching) {
  try {
    const database = localDatabase.current()
    database.write(() => database.objects('MyReward').delete())
    dispatch(myRewardsAnswers.myRewardsCleared())
  } catch (error) {
    dispatch(myRewardsAnswers.myRewardsNotCleared({ error }))
  }
}

export const myRewardsWorkers = [
  worker(actionCreators.clearMyRewards, (_action, api) => clearMyRewards(api)),
]
