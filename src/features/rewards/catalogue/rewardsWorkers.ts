import { requestWorker } from '@/core/requestWorker'
import { readEntries } from '@/core/values/fileValues'
import { rewardBookmarkDBHelper } from './rewardBookmarkDBHelper'
import { featureCategories, type FeatureCategory, rewardBookmark } from './rewardsActions'
import { rewardsService } from './rewardsService'

export const rewardsWorkers = [
  requestWorker(featureCategories, () => rewardsService.rewardCategories(), {
    read: ({ featureCategoryList }) =>
      readEntries<FeatureCategory>(
        featureCategoryList,
        ({ featureCategoryId }) => featureCategoryId !== undefined,
      ),
  }),
  requestWorker(
    rewardBookmark,
    ({ payload: reward }) => {
      rewardBookmarkDBHelper.toggleBookmark(reward)
      return reward
    },
    // The reward's own status is no answer of a service.
    { anyStatus: true },
  ),
]
