import { memberService } from '@/core/member/memberService'
import type { MemberProfileReply } from '@/core/session/sessionState'
import type { FeatureCategory } from '@/features/rewards/catalogue/rewardsReplies'
import { rewardsService } from '@/features/rewards/catalogue/rewardsService'
import { createRewardObjs } from '@/features/rewards/rewardUtil/createRewardObjs'

/**
 * A category of a membership scheme adds further ones: for members of the scheme if it is only shown to them,
 * and otherwise for everybody else.
 */
export function getFeatureCategoryIds(
  categories: readonly FeatureCategory[],
  profile: MemberProfileReply | null,
) {
  return categories.flatMap(category => {
    const { featureCategoryId, featureCategoryMembership, featureSiteCategoryIdList } = category
    if (!featureCategoryMembership) return [featureCategoryId]
    const isForMembers = Boolean(category.featureCategoryDisplayToMembership)
    const isMember = memberService.checkMembership(profile, featureCategoryMembership)
    if (isForMembers && !isMember) return []
    const furtherIds = isForMembers === isMember ? (featureSiteCategoryIdList ?? []) : []
    return [featureCategoryId, ...furtherIds]
  })
}

export async function fetchFeatureRewards(
  categories: readonly FeatureCategory[],
  profile: MemberProfileReply | null,
) {
  const categoryIds = getFeatureCategoryIds(categories, profile)
  const { rewardList } = await rewardsService.fetchRewards([0], {
    rewardsType: 'all',
    sortType: 'rewards_date',
    startNum: 0,
    endNum: 5,
    minPoint: 0,
    giftCat: categoryIds,
    ecouponCat: categoryIds,
  })
  return createRewardObjs(rewardList)
}
