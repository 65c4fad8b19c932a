import { useEffect, useEffectEvent, useState } from 'react'
import { useAppSelector } from '@/core/state'
import { useLastLoaded } from '@/core/useLastLoaded'
import type { CatalogueObject } from '@/features/rewards/rewardUtil/createRewardObjs'
import type { HomeMember } from './useHomeMember'

/**
 * The rewards that the programme recommends to this member, and the categories that they are from.
 * Null while it is open whether there are any.
 */
export function useFeatureRewards({ isKnown, profile }: HomeMember) {
  const featuresCat = useAppSelector(state => state.rewards.featuresCat)
  const categories = useLastLoaded(featuresCat.features, featuresCat.isLoading)
  const { vipLanguage } = useAppSelector(state => state.settings)
  const [rewards, setRewards] = useState<CatalogueObject[] | null>(null)
  const memberId = profile?.content?.memberId
  const schemes = profile?.content?.membershipSchemeIdList?.join()

  const load = useEffectEvent(async () => {
    const { fetchFeatureRewards } = await import('./featureRewards')
    return fetchFeatureRewards(categories ?? [], profile)
  })
  const hasCategories = Boolean(categories?.length)
  useEffect(() => {
    if (!isKnown || !hasCategories) return
    let isOutdated = false
    load().then(
      loaded => {
        if (!isOutdated) setRewards(loaded)
      },
      () => setRewards(last => last ?? []),
    )
    return () => {
      isOutdated = true
    }
  }, [isKnown, hasCategories, memberId, schemes, vipLanguage])

  const areCategoriesOpen = categories === null && featuresCat.error === null
  return {
    rewardFeatures: hasCategories || areCategoriesOpen ? rewards : [],
    categories: categories ?? [],
  }
}
