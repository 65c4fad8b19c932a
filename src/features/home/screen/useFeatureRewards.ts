import { useEffect, useEffectEvent, useState } from 'react'
import { useAppSelector } from '@/core/state'
import type { CatalogueObject } from '@/features/rewards/rewardUtil/createRewardObjs'
import type { HomeMember } from './useHomeMember'
import { useLastLoaded } from './useLastLoaded'

/** The rewards that the programme recommends to this member; null until the first have come. */
export function useFeatureRewards({ isKnown, profile }: HomeMember) {
  const featuresCat = useAppSelector(state => state.rewards.featuresCat)
  const categories = useLastLoaded(featuresCat.features, featuresCat.isLoading)
  const { vipLanguage } = useAppSelector(state => state.settings)
  const [rewardFeatures, setRewardFeatures] = useState<CatalogueObject[] | null>(null)
  const memberId = profile?.content?.memberId
  const schemes = profile?.content?.membershipSchemeIdList?.join()

  const load = useEffectEvent(async () => {
    const { fetchFeatureRewards } = await import('./featureRewards')
    return fetchFeatureRewards(categories ?? [], profile)
  })
  const isReady = isKnown && Boolean(categories?.length)
  useEffect(() => {
    if (!isReady) return
    let isOutdated = false
    load().then(
      rewards => {
        if (!isOutdated) setRewardFeatures(rewards)
      },
      // The last ones stay.
      () => undefined,
    )
    return () => {
      isOutdated = true
    }
  }, [isReady, categories, memberId, schemes, vipLanguage])

  return { rewardFeatures, categories: categories ?? [] }
}
