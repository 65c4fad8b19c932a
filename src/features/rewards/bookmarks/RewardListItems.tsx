import { memo } from 'react'
import { StyleSheet } from 'react-native'
import {
  EventSessionOverview,
  RewardPlace,
  RewardValidity,
} from '@/features/rewards/cards/RewardDetails'
import { RewardPrice } from '@/features/rewards/cards/RewardPrice'
import { type RewardCardProps, useRewardCard } from '@/features/rewards/cards/useRewardCard'
import {
  E_COUPON_REWARD,
  EVENT_REWARD,
  GIFT_REWARD,
  type RewardType,
} from '@/features/rewards/pointCashRewardUtil/rewardTypes'
import { BookmarkRow } from './BookmarkRow'

/** A row for one type of reward. `memo` keeps it from rendering when only others change. */
const createListItem = (rewardType: RewardType) =>
  memo(function RewardListItem(props: RewardCardProps) {
    const { item: reward } = props
    return (
      <BookmarkRow {...useRewardCard(props, rewardType)} above={<RewardValidity reward={reward} />}>
        <RewardPlace reward={reward} />
        <RewardPrice
          reward={reward}
          isBookmarkRewardsTab={rewardType === E_COUPON_REWARD}
          sizeStyle={styles.price}
        />
        <EventSessionOverview reward={reward} />
      </BookmarkRow>
    )
  })

const styles = StyleSheet.create({ price: { fontSize: 14, lineHeight: 20 } })

export const GiftRewardListItem = createListItem(GIFT_REWARD)
export const CouponRewardListItem = createListItem(E_COUPON_REWARD)
export const EventRewardListItem = createListItem(EVENT_REWARD)
