import dayjs from 'dayjs'
import { toWholeNumber } from '@/core/values/fileValues'
import { sortByNumber } from '@/core/values/lists'
import {
  ORDER_BY_CLOSEST_DATE,
  ORDER_BY_END_DATE,
  ORDER_BY_REQUIRED_BONUS_POINT,
} from '@/features/rewards/sorting/rewardOrders'
import {
  getPointCashRewardRepresentEndDate,
  getPointCashRewardRepresentStartDate,
  toDay,
} from './rewardDates'
import { getPointCashRewardRepresentBonusPoint } from './rewardPrices'
import type { PointCashRewardRecord } from './rewardRecord'
import { listRule } from './rule'

/** An order on the page for sorting and filtering; `text` is its name there. */
export type SortingSelection = { orderBy: string; orderAscending: boolean; text: string }

type Rewards = readonly PointCashRewardRecord[]

function sortByStartDay(rewards: Rewards, isAscending: boolean): Rewards {
  const today = dayjs().startOf('day').valueOf()
  const startDayOf = (reward: PointCashRewardRecord) =>
    toDay(getPointCashRewardRepresentStartDate(reward), today)
  return sortByNumber(rewards, startDayOf, isAscending)
}

const endDayOf = (reward: PointCashRewardRecord) =>
  toDay(getPointCashRewardRepresentEndDate(reward), Infinity)

/** Rewards with the same value keep their order; for equal points, the day decides first. */
export const getSortedPointCashRewardListByOrderByAndOrderAscending = listRule(
  'getSortedPointCashRewardListByOrderByAndOrderAscending',
  (rewards: Rewards, { orderBy, orderAscending }: SortingSelection) => {
    switch (orderBy) {
      case ORDER_BY_CLOSEST_DATE:
        return sortByStartDay(rewards, orderAscending)
      case ORDER_BY_END_DATE:
        return sortByNumber(rewards, endDayOf, orderAscending)
      case ORDER_BY_REQUIRED_BONUS_POINT: {
        // Rewards without a price come last, in both directions.
        const unpriced = orderAscending ? Infinity : -Infinity
        const pointsOf = (reward: PointCashRewardRecord) => {
          const points = toWholeNumber(getPointCashRewardRepresentBonusPoint(reward))
          return Number.isNaN(points) ? unpriced : points
        }
        return sortByNumber(sortByStartDay(rewards, true), pointsOf, orderAscending)
      }
      default:
        return rewards
    }
  },
)
