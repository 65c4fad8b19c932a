import type { FilterOption } from '../pointCashRewardUtil/rewardFilters'
import type { SortingSelection } from '../pointCashRewardUtil/rewardSorting'
import type { CategoryNode, ChosenChildren, SingleLayerOption } from './rewardCategories'

/** What a page gives to the screen for sorting and filtering. */
export type SortingAndFilterParams = {
  /** The page that opened the screen, and gets the result. */
  redirectPage: 'PointCashReward' | 'Rewards'
  /** The segment of that page. */
  redirectIndex: number

  sortingSelection?: readonly SortingSelection[]
  currentSortingSelection?: SortingSelection
  isPointRangeFilterShow?: boolean
  isHaveInventoryFilterShow?: boolean
  isHaveInventoryFilter?: boolean
  currentFilterOption?: FilterOption | null
  rewardCategoryList?: readonly CategoryNode[]
  /** As the screen returned it the last time. */
  selectedFilterOptionMap?: readonly ChosenChildren[] | null

  /** Offers one list of options, and nothing of the above. */
  isSingleLayerFiltering?: boolean
  singleLayerFilterOptionList?: readonly SingleLayerOption[]
  selectedSingleLayerFilterOptionList?: readonly SingleLayerOption['filterId'][]

  /** Told in words what was confirmed. */
  logAdobeTrack?: ((details: string) => void) | null
}

/** What was confirmed. */
export type SortingAndFilterResult = {
  updateSortingAndFilterSelection: true
  isHaveInventoryFilter: boolean
  selectedFilterOptionMap: readonly ChosenChildren[]
  selectedSingleLayerFilterOptionList: readonly SingleLayerOption['filterId'][]
  currentSortingSelection: SortingSelection | undefined
  currentFilterOption: FilterOption | null
}

/**
 * The same among the parameters of the page that gets it: missing as long as nothing was confirmed, and
 * null once the page has read it.
 */
export type SortingAndFilterReturn = {
  [Field in keyof SortingAndFilterResult]?: SortingAndFilterResult[Field] | null
}
