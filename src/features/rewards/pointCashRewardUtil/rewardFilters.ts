import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import { toWholeNumber } from '@/core/values/fileValues'
import { ALL_MALL, MASTER_LEVEL_MALL_ID } from '@/core/values/mallIds'
import { REWARD_MAX_POINT_FILTER } from '@/features/rewards/catalogue/rewardsFilter'
import { checkIsEventReward, getPointCashRewardId } from './rewardKinds'
import { isOfferedInMall } from './rewardMalls'
import { getPointCashRewardRepresentBonusPoint } from './rewardPrices'
import type { PointCashRewardRecord } from './rewardRecord'
import {
  getSortedPointCashRewardListByOrderByAndOrderAscending,
  type SortingSelection,
} from './rewardSorting'
import { checkIsPointCashRewardInSelectedMallOutOfStock } from './rewardStock'
import {
  getBrandNameObjectByPointCashReward,
  getPointCashRewardNameObject,
  getRewardCategoryNameObjectByPointCashReward,
} from './rewardTexts'
import { listRule } from './rule'

type Rewards = readonly PointCashRewardRecord[]

export type FilterOption = {
  requirePointRangeStart: number
  requirePointRangeEnd: number
  /** The names in the interface language; an empty list stands for all categories. */
  requirePointCashRewardCategoryList: readonly string[]
}

export const filterPointCashRewardListBySelectedMallId = listRule(
  'filterPointCashRewardListBySelectedMallId',
  (rewards: Rewards, mallId: number) =>
    mallId === ALL_MALL || mallId === MASTER_LEVEL_MALL_ID
      ? rewards
      : rewards.filter(reward => isOfferedInMall(reward, mallId)),
)

const filterByOption = listRule(
  'filterByOption',
  (rewards: Rewards, option?: FilterOption | null) => {
    if (!option) return rewards
    const { requirePointRangeStart: least, requirePointRangeEnd: most } = option
    const categories = option.requirePointCashRewardCategoryList
    return rewards.filter(reward => {
      const points = toWholeNumber(getPointCashRewardRepresentBonusPoint(reward))
      const category = getInfoByLanguageObj(getRewardCategoryNameObjectByPointCashReward(reward))
      return (
        points >= least &&
        (points <= most || most === REWARD_MAX_POINT_FILTER) &&
        (categories.length === 0 || categories.includes(category))
      )
    })
  },
)

/** The rewards whose names, or whose brands' names, contain a text in any language. */
export const filterPointCashRewardListBySearchBoxInput = listRule(
  'filterPointCashRewardListBySearchBoxInput',
  (rewards: Rewards, searchText: string) => {
    const wanted = searchText.toUpperCase()
    if (!wanted) return rewards
    return rewards.filter(reward =>
      [getPointCashRewardNameObject(reward), getBrandNameObjectByPointCashReward(reward)]
        .flatMap(names => Object.values(names))
        .some(name => name.toUpperCase().includes(wanted)),
    )
  },
)

export const filterPointCashRewardListByIsHaveInventory = listRule(
  'filterPointCashRewardListByIsHaveInventory',
  (rewards: Rewards, mallId: number) =>
    rewards.filter(reward =>
      checkIsEventReward(reward)
        ? reward.hasQuota
        : !checkIsPointCashRewardInSelectedMallOutOfStock(reward, mallId),
    ),
)

export const filterPointCashRewardListByBookmarkedPointCashRewardListAndSelectedMallId = listRule(
  'filterPointCashRewardListByBookmarkedPointCashRewardListAndSelectedMallId',
  (rewards: Rewards, bookmarks: readonly { objectId: string }[], mallId: number) => {
    const ids = new Set(bookmarks.map(({ objectId }) => objectId))
    const bookmarked = rewards.filter(reward => ids.has(String(getPointCashRewardId(reward))))
    return filterPointCashRewardListBySelectedMallId(bookmarked, mallId)
  },
)

export const filterPointCashFeatureRewardByCategoryId = listRule(
  'filterPointCashFeatureRewardByCategoryId',
  (rewards: Rewards) =>
    rewards.filter(({ couponCategoryId, giftCategoryId }) => couponCategoryId || giftCategoryId),
)

type Selection = {
  mallId: number
  filterOption?: FilterOption | null
  searchText: string
  sortingSelection: SortingSelection
}

/** The filtered and sorted rewards. The service has already filtered them by stock and type. */
export function getSortedAndFilteredPointCashRewardList(
  rewards: Rewards,
  { mallId, filterOption, searchText, sortingSelection }: Selection,
): Rewards {
  const ofMall = filterPointCashRewardListBySelectedMallId(rewards, mallId)
  const wanted = filterByOption(ofMall, filterOption)
  const found = filterPointCashRewardListBySearchBoxInput(wanted, searchText)
  return getSortedPointCashRewardListByOrderByAndOrderAscending(found, sortingSelection)
}
