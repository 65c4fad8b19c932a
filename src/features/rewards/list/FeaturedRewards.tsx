import { useMemo } from 'react'
import { StyleSheet, type ListRenderItem } from 'react-native'
import { NavigationService } from '@/core/navigation'
import { trackClick } from '@/core/reports/tracking'
import { store } from '@/core/state'
import { useShownProfile } from '@/features/account/profile/useShownProfile'
import { HorizontalList } from '@/ui/display/HorizontalList'
import type { FeatureCategory } from '../catalogue/rewardsReplies'
import { isFeatureFor, toFeatureItem, type FeatureItem } from '../featured/featureItems'
import {
  getPointCashRewardId,
  getPointCashRewardTypeByPointCashRewardIdForLog,
} from '../pointCashRewardUtil/rewardKinds'
import { FeatureRewardThumbnail } from './FeatureRewardThumbnail'
import { RewardSectionHeader } from './RewardSectionHeader'

export function FeaturedRewards({ categories }: { categories: readonly FeatureCategory[] }) {
  const profile = useShownProfile()
  const shown = useMemo(
    () => categories.filter(category => isFeatureFor(profile, category)),
    [categories, profile],
  )
  return (
    <RewardSectionHeader
      headerTitle="feature_rewards"
      gaType="feature_rewards"
      onViewMore={() => openFeature()}
    >
      <HorizontalList
        data={shown}
        renderItem={renderCategory}
        keyExtractor={({ featureCategoryId }) => String(featureCategoryId)}
        style={styles.list}
      />
    </RewardSectionHeader>
  )
}

const renderCategory: ListRenderItem<FeatureCategory> = ({ item }) => (
  <FeatureRewardThumbnail item={toFeatureItem(item)} onItemPress={pressCategory} />
)

function pressCategory(item: FeatureItem) {
  if (item.reward) {
    const id = getPointCashRewardId(item.reward)
    trackClick('rewardlisting_feature_reward_click', {
      mallId: store.getState().details.selectedMall,
      'rewards.rewardType': getPointCashRewardTypeByPointCashRewardIdForLog(id),
      'rewards.rewardID': id,
      'rewards.rewardName': item.reward.name,
    })
  }
  openFeature(item)
}

function openFeature(feature?: FeatureItem) {
  const categories = store.getState().rewards.featuresCat.features ?? []
  NavigationService.navigate('FeatureRewards', { features: categories.map(toFeatureItem), feature })
}

const styles = StyleSheet.create({ list: { marginBottom: 35 } })
