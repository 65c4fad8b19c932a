import type { MemberProfileReply } from '@/core/session/sessionState'
import type { FeatureCategory } from '@/features/rewards/catalogue/rewardsReplies'
import { getFeatureCategoryIds } from './featureRewards'

const profile = { content: { membershipSchemeIdList: [31] } } as MemberProfileReply

test.each([
  { example: 'for members alone, to a member', isForMembers: true, scheme: 31, ids: [1, 8, 9] },
  { example: 'for members alone, to others', isForMembers: true, scheme: 32, ids: [] },
  { example: 'for everybody, to a member', isForMembers: false, scheme: 31, ids: [1] },
  { example: 'for everybody, to others', isForMembers: false, scheme: 32, ids: [1, 8, 9] },
  { example: 'of no scheme', isForMembers: true, scheme: undefined, ids: [1] },
])('a category $example', ({ isForMembers, scheme, ids }) => {
  const category: Partial<FeatureCategory> = {
    featureCategoryId: 1,
    featureCategoryMembership: scheme,
    featureCategoryDisplayToMembership: isForMembers,
    featureSiteCategoryIdList: [8, 9],
  }
  expect(getFeatureCategoryIds([category as FeatureCategory], profile)).toEqual(ids)
})
