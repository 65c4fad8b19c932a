import type { RewardType } from '../pointCashRewardUtil/rewardTypes'

/** A category as the member service lists it, with what it stands for in each mall's catalogue. */
export type RewardCategory = {
  /** In the language of the request. */
  rewardCategoryName: string
  /** Set for a category that has others under it. */
  parentCategory?: unknown
  rewardCategoryItem?: readonly RewardCategoryItem[]
}

type RewardCategoryItem = {
  rewardType: RewardType
  mallId: number
  rewardCategoryId: number
  parentRewardCategoryId?: number | null
}

/** A parent category with those under it. */
export type CategoryNode = {
  rewardCategoryName: string
  childCategoryList: readonly RewardCategory[]
}

/** The names of the children that are chosen under one parent; the list of them follows the tree. */
export type ChosenChildren = {
  rewardCategoryName: string
  selectedFilterOptionList: readonly string[]
}

export type SingleLayerOption = { filterId: number | string; filterTitle: string }
