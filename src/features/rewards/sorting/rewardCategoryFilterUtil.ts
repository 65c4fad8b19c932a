import type { BrandCategory } from '../brands/brandRecords'
import type { SortingSelection } from '../pointCashRewardUtil/rewardSorting'
import type {
  CategoryNode,
  ChosenChildren,
  RewardCategory,
  SingleLayerOption,
} from './rewardCategories'
import {
  ORDER_BY_EXPIRE_DATE,
  ORDER_BY_EXPIRE_DATE_ASC,
  ORDER_BY_EXPIRE_DATE_DESC,
} from './rewardOrders'

/** The codes for the order of the member's own rewards. */
export const REQUEST_SORT_BY_LATEST_REDEMPTION = 'R'
export const REQUEST_SORT_BY_EXPIRE_DATE = 'E'

const expiryOrders = [ORDER_BY_EXPIRE_DATE, ORDER_BY_EXPIRE_DATE_ASC, ORDER_BY_EXPIRE_DATE_DESC]

export const retrieveSortingRequestField = (orderBy: string) =>
  expiryOrders.includes(orderBy) ? REQUEST_SORT_BY_EXPIRE_DATE : REQUEST_SORT_BY_LATEST_REDEMPTION

/** The codes of a category or of its parent. They are different for each mall. */
const codesOf = (
  { rewardCategoryItem = [] }: RewardCategory,
  idField: 'rewardCategoryId' | 'parentRewardCategoryId',
) => rewardCategoryItem.map(item => `${item.rewardType} ${item.mallId} ${item[idField]}`)

/** The parent categories with their sub-categories. A sub-category may have several parents. */
export function formatRewardCategoryList(categories: readonly RewardCategory[]): CategoryNode[] {
  const children = categories.filter(category => !category.parentCategory)
  return categories
    .filter(category => category.parentCategory)
    .map(parent => {
      const codes = codesOf(parent, 'rewardCategoryId')
      return {
        rewardCategoryName: parent.rewardCategoryName,
        childCategoryList: children.filter(child =>
          codesOf(child, 'parentRewardCategoryId').some(code => codes.includes(code)),
        ),
      }
    })
}

/** One entry for each parent, with the earlier choice, which may be older than the list of categories. */
export const getInitRewardCategorySelectedFilterOptionMap = (
  tree: readonly CategoryNode[] = [],
  chosenBefore?: readonly ChosenChildren[] | null,
): ChosenChildren[] =>
  tree.map(({ rewardCategoryName }) => {
    const before = chosenBefore?.find(entry => entry.rewardCategoryName === rewardCategoryName)
    return { rewardCategoryName, selectedFilterOptionList: before?.selectedFilterOptionList ?? [] }
  })

export const formatBrandCategoryListToSingleLayerFilterOptionList = (
  categories: readonly BrandCategory[],
): SingleLayerOption[] =>
  categories.map(({ brandCategoryId, brandCategoryName }) => ({
    filterId: brandCategoryId,
    filterTitle: brandCategoryName,
  }))

export const checkIsSameSortingSelection = (one?: SortingSelection, other?: SortingSelection) =>
  one !== undefined && one.orderBy === other?.orderBy && one.orderAscending === other.orderAscending
