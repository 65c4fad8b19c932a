import { memo } from 'react'
import { PictureTile } from '@/ui/cards/PictureTile'
import {
  E_COUPON_REWARD,
  EVENT_REWARD,
  GIFT_REWARD,
  type RewardType,
} from '../pointCashRewardUtil/rewardTypes'
import { EventSessionOverview, RewardPlace, RewardValidity } from './RewardDetails'
import { RewardPrice } from './RewardPrice'
import { type RewardCardProps, useRewardCard } from './useRewardCard'

/** `memo` keeps a card from rendering when only others change. */
const createListItem = (rewardType: RewardType) =>
  memo(function PointCashListItem(props: RewardCardProps) {
    const { item: reward } = props
    return (
      <PictureTile {...useRewardCard(props, rewardType)} above={<RewardPlace reward={reward} />}>
        <RewardPrice reward={reward} />
        <EventSessionOverview reward={reward} />
        <RewardValidity reward={reward} />
      </PictureTile>
    )
  })

export const PointCashGiftListItem = createListItem(GIFT_REWARD)
export const PointCashCouponListItem = createListItem(E_COUPON_REWARD)
export const PointCashEventListItem = createListItem(EVENT_REWARD)
