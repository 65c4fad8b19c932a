import { requestWorker } from '@/core/requestWorker'
import { readEntries } from '@/core/values/fileValues'
import { featureCategories, type FeatureCategory } from './rewardsActions'
import { rewardsService } from './rewardsService'

export const rewardsWorkers = [
  requestWorker(featureCategories, () => rewardsService.rewardCategories(), {
    read: ({ featureCategoryList }) =>
      readEntries<FeatureCategory>(
        featureCategoryList,
        ({ featureCategoryId }) => featureCategoryId !== undefined,
      ),
  }),
]
