import {
  anything,
  id,
  list,
  number,
  optional,
  shape,
  text,
  type ValueOf,
} from '@/core/requests/readers'

const categoryItem = shape({
  rewardType: text,
  mallId: number,
  rewardCategoryId: id,
  parentRewardCategoryId: optional(id),
})

/** A category as the member service lists it, with what it stands for in each mall's catalogue. */
export const rewardCategory = shape({
  /** In the language of the request. */
  rewardCategoryName: text,
  /** Set for a category that has others under it. */
  parentCategory: anything,
  rewardCategoryItem: optional(list(categoryItem)),
})
export type RewardCategory = ValueOf<typeof rewardCategory>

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
