import { i18n } from '@/core/language/i18n'
import { memberService } from '@/core/member/memberService'
import type { MemberProfileReply } from '@/core/session/sessionState'
import type { FeatureCategory } from '@/features/rewards/catalogue/rewardsReplies'

/** A feature category with the names under which lists show it. */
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

/** Some categories are for members of one membership scheme alone. */
export const isFeatureFor = (
  profile: MemberProfileReply | null,
  { featureCategoryDisplayToMembership, featureCategoryMembership: schemeId }: FeatureCategory,
) =>
  !featureCategoryDisplayToMembership ||
  !schemeId ||
  memberService.checkMembership(profile, schemeId)

/**
 * The categories of rewards that belong to a feature. The further ones are for those who hold its
 * membership or, where it does not show to them alone, for all others.
 */
export function getCategoryIds(profile: MemberProfileReply | null, feature: FeatureCategory) {
  const { featureCategoryId, featureSiteCategoryIdList, featureCategoryMembership } = feature
  if (!featureCategoryMembership) return [featureCategoryId]
  const isHolder = memberService.checkMembership(profile, featureCategoryMembership)
  const hasMore = isHolder === Boolean(feature.featureCategoryDisplayToMembership)
  return [featureCategoryId, ...((hasMore && featureSiteCategoryIdList) || [])]
}
