import { type Dispatching, worker } from '@/core/workers'
import { rewardsActions, rewardsAnswers } from './rewardsActions'
import { rewardsService } from './rewardsService'

async function loadCategories({ dispatch }: Dispatching) {
  try {
    const reply = await rewardsService.rewardCategories()
    const categories = reply.featureCategoryList
    const isList = Array.isArray(categories)
    dispatch(
      isList ? rewardsAnswers.categoriesLoaded(categories) : rewardsAnswers.categoriesFailed(reply),
    )
  } catch (error) {
    dispatch(rewardsAnswers.categoriesFailed(error))
  }
}

export const rewardsWorkers = [
  worker(rewardsActions.categories, (_action, api) => loadCategories(api)),
]
