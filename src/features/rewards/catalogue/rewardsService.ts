import { memberUrl } from '@/core/member/memberUrl'
import { membersHeader } from '@/core/requests/headers'
import { request } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'
import type { CatalogueEntry } from '@/features/rewards/rewardUtil/createRewardObjs'
import type { FeatureCategory } from './rewardsActions'

type CategoryReply = { featureCategoryList?: FeatureCategory[] }
type CatalogueReply = { rewardList?: CatalogueEntry[] }

// Pages do without what these bring; nobody has to hear of a failure.
const silently = { notShowTimeOutDialog: true, ignoreStatusCheck: true }

export const rewardsService = {
  rewardCategories() {
    const url = `${urls.apiGateway}featureCategory/list`
    return request<CategoryReply>({ method: 'GET', url }, silently)
  },
  /** Looks one reward up, which may have two ids. */
  fetchReward(firstId: string, secondId: string) {
    const url = memberUrl('reward/allmall/v2')
    const data = {
      rewardsType: 'all',
      sortType: 'rewards_date',
      rewardIds: [firstId, secondId],
    }
    return request<CatalogueReply>({ method: 'POST', url, headers: membersHeader, data }, silently)
  },
}
