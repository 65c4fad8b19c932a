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

/** A category of the member service, with its code for each mall's catalogue. */
export const rewardCategory = shape({
  /** In the language of the request. */
  rewardCategoryName: text,
  /** Set if the category has sub-categories. */
  parentCategory: anything,
  rewardCategoryItem: optional(list(categoryItem)),
})
export type RewardCategory = ValueOf<typeof rewardCategory>

export type CategoryNode = {
  rewardCategoryName: string
  childCategoryList: readonly RewardCategory[]
}

/** The chosen sub-categories of one parent, by name. The list has the same order as the tree. */
export type ChosenChildren = {
  rewardCategoryName: string
  selectedFilterOptionList: readonly string[]
}

export type SingleLayerOption = { filterId: number | string; filterTitle: string }
