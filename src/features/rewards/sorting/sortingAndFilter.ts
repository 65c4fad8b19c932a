import type { FilterOption } from '../pointCashRewardUtil/rewardFilters'
import type { SortingSelection } from '../pointCashRewardUtil/rewardSorting'
import type { CategoryNode, ChosenChildren, SingleLayerOption } from './rewardCategories'

export type SortingAndFilterParams = {
  /** The page that has opened the screen, and gets the result. */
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
  /** As the screen has returned it the last time. */
  selectedFilterOptionMap?: readonly ChosenChildren[] | null

  /** Shows only a single list of options, without the fields above. */
  isSingleLayerFiltering?: boolean
  singleLayerFilterOptionList?: readonly SingleLayerOption[]
  selectedSingleLayerFilterOptionList?: readonly SingleLayerOption['filterId'][]

  /** Called with a description of the confirmed choice. */
  logAdobeTrack?: ((details: string) => void) | null
}

export type SortingAndFilterResult = {
  updateSortingAndFilterSelection: true
  isHaveInventoryFilter: boolean
  selectedFilterOptionMap: readonly ChosenChildren[]
  selectedSingleLayerFilterOptionList: readonly SingleLayerOption['filterId'][]
  currentSortingSelection: SortingSelection | undefined
  currentFilterOption: FilterOption | null
}

/** Missing before a choice was confirmed, and null after the page has read it. */
export type SortingAndFilterReturn = {
  [Field in keyof SortingAndFilterResult]?: SortingAndFilterResult[Field] | null
}
