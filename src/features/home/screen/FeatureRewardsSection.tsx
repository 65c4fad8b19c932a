import { useMemo } from 'react'
import { trackClick } from '@/core/reports/tracking'
import { FeaturedRewardCard } from '@/features/home/banners/FeaturedRewardCard'
import { HomeSectionTitle } from '@/features/home/banners/HomeSectionTitle'
import { getFiveItems } from '@/features/home/tabs/FeedSection'
import type { FeatureCategory } from '@/features/rewards/catalogue/rewardsReplies'
import { toFeatureItem } from '@/features/rewards/featured/featureItems'
import { getPointCashRewardTypeByPointCashRewardIdForLog } from '@/features/rewards/pointCashRewardUtil/rewardKinds'
import type { CatalogueObject } from '@/features/rewards/rewardUtil/createRewardObjs'
import { HorizontalList } from '@/ui/display/HorizontalList'
import { StripPlace } from './StripPlace'

function trackReward(item: CatalogueObject) {
  const isReward = 'rewardId' in item
  trackClick('HOME_feature_reward_click', {
    'action.event': 'HOME_feature_reward_click',
    'rewards.rewardType': isReward
      ? getPointCashRewardTypeByPointCashRewardIdForLog(item.rewardId)
      : 'E',
    'rewards.rewardID': isReward ? item.rewardId : item.eventId,
    'rewards.rewardName': (isReward ? item.title : item.name) ?? '',
  })
}

const renderReward = ({ item }: { item: CatalogueObject }) => (
  <FeaturedRewardCard item={item} onItemPress={trackReward} />
)

type FeatureRewardsSectionProps = {
  /** Null while they are on their way. */
  rewards: readonly CatalogueObject[] | null
  categories: readonly FeatureCategory[]
}

/** Rewards that the programme recommends, with a way to all of their categories. */
export function FeatureRewardsSection({ rewards, categories }: FeatureRewardsSectionProps) {
  const shown = useMemo(() => rewards && getFiveItems(rewards), [rewards])
  return (
    <>
      <HomeSectionTitle
        title="txt_home_feature_reward_title"
        gotoRoute="FeatureRewards"
        routeParams={{ features: categories.map(toFeatureItem), feature: undefined }}
        onPress={() =>
          trackClick('HOME_feature_rewardmore', { 'action.event': 'home_feature_reward_more' })
        }
      />
      {shown ? (
        <HorizontalList
          data={shown}
          renderItem={renderReward}
          keyExtractor={(_reward, index) => String(index)}
        />
      ) : (
        <StripPlace pictureHeight={0.35} textHeight={120} />
      )}
    </>
  )
}
