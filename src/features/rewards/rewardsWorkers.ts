import { requestWorker } from '@/core/requestWorker'
import { featureCategories } from './rewardsActions'
import { rewardsService } from './rewardsService'

export const rewardsWorkers = [
  requestWorker(featureCategories, () => rewardsService.rewardCategories(), {
    read({ featureCategoryList }) {
      if (Array.isArray(featureCategoryList)) return featureCategoryList
      throw new Error('The reply holds no feature categories.')
    },
  }),
]
