import { i18n } from '@/core/language/i18n'
import { memberService } from '@/core/member/memberService'
import type { MemberProfileReply } from '@/core/session/sessionState'
import type { FeatureCategory } from '@/features/rewards/catalogue/rewardsReplies'

export type FeatureItem = FeatureCategory & {
  id: FeatureCategory['featureCategoryId']
  name: string
  image: string
}

const nameFields = {
  en: 'featureCategoryNameEn',
  tc: 'featureCategoryNameTch',
  sc: 'featureCategoryNameSch',
} as const

export const toFeatureItem = (category: FeatureCategory): FeatureItem => ({
  ...category,
  id: category.featureCategoryId,
  name: category[nameFields[i18n.locale]],
  image: category.featureCategoryImage,
})

/** Whether the category is for this member, as some are only for a membership scheme. */
export const isFeatureFor = (
  profile: MemberProfileReply | null,
  { featureCategoryDisplayToMembership, featureCategoryMembership: schemeId }: FeatureCategory,
) =>
  !featureCategoryDisplayToMembership ||
  !schemeId ||
  memberService.checkMembership(profile, schemeId)

/**
 * If only members of a scheme can see the feature, the additional ids are for them, otherwise for all others.
 */
export function getCategoryIds(profile: MemberProfileReply | null, feature: FeatureCategory) {
  const { featureCategoryId, featureSiteCategoryIdList, featureCategoryMembership } = feature
  if (!featureCategoryMembership) return [featureCategoryId]
  const isHolder = memberService.checkMembership(profile, featureCategoryMembership)
  const hasMore = isHolder === Boolean(feature.featureCategoryDisplayToMembership)
  return [featureCategoryId, ...((hasMore && featureSiteCategoryIdList) || [])]
}
