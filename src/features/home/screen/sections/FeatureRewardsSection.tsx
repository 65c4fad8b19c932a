import { trackClick } from '@/core/reports/tracking'
import { FeaturedRewardCard } from '@/features/home/cards/FeaturedRewardCard'
import type { FeatureCategory } from '@/features/rewards/catalogue/rewardsReplies'
import { toFeatureItem } from '@/features/rewards/featured/featureItems'
import { getPointCashRewardTypeByPointCashRewardIdForLog } from '@/features/rewards/pointCashRewardUtil/rewardKinds'
import type { CatalogueObject } from '@/features/rewards/rewardUtil/createRewardObjs'
import { HomeSectionTitle } from '@/ui/display/HomeSectionTitle'
import { CardStrip } from './CardStrip'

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
  /** Null while they are being loaded. */
  rewards: readonly CatalogueObject[] | null
  categories: readonly FeatureCategory[]
}

export function FeatureRewardsSection({ rewards, categories }: FeatureRewardsSectionProps) {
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
      <CardStrip items={rewards} renderItem={renderReward} pictureHeight={0.35} textHeight={120} />
    </>
  )
}
