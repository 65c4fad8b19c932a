import type { ReactElement } from 'react'
import type { ListRenderItem } from 'react-native'
import { NavigationService } from '@/core/navigation'
import type { RewardCardProps } from '@/features/rewards/cards/useRewardCard'
import {
  checkIsCouponReward,
  checkIsEventReward,
  checkIsGiftReward,
  getPointCashRewardId,
} from '@/features/rewards/pointCashRewardUtil/rewardKinds'
import type { PointCashRewardRecord } from '@/features/rewards/pointCashRewardUtil/rewardRecord'
import { LoadedList } from '@/ui/lists/LoadedList'
import { RowDivider } from '@/ui/lists/RowDivider'
import { CouponRewardListItem, EventRewardListItem, GiftRewardListItem } from './RewardListItems'

type PointCashRewardListViewProps = {
  pointCashRewardList: readonly PointCashRewardRecord[]
  toggleBookmark: RewardCardProps['toggleBookmark']
  isLoading?: boolean
  ListEmptyComponent?: ReactElement
}

function findCard(reward: PointCashRewardRecord) {
  if (checkIsGiftReward(reward)) return GiftRewardListItem
  if (checkIsCouponReward(reward)) return CouponRewardListItem
  return checkIsEventReward(reward) ? EventRewardListItem : null
}

export function PointCashRewardListView({
  pointCashRewardList,
  toggleBookmark,
  ...rest
}: PointCashRewardListViewProps) {
  const renderItem: ListRenderItem<PointCashRewardRecord> = ({ item }) => {
    const Card = findCard(item)
    return (
      Card && (
        <Card
          item={item}
          toggleBookmark={toggleBookmark}
          handlePointCashRewardDetailLeftButtonOnPress={NavigationService.goBack}
        />
      )
    )
  }
  return (
    <LoadedList
      {...rest}
      data={pointCashRewardList}
      keyExtractor={reward => String(getPointCashRewardId(reward))}
      renderItem={renderItem}
      ItemSeparatorComponent={RowDivider}
    />
  )
}
