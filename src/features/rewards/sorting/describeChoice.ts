import type { SortingSelection } from '../pointCashRewardUtil/rewardSorting'
import {
  ORDER_BY_CLOSEST_DATE,
  ORDER_BY_END_DATE,
  ORDER_BY_REQUIRED_BONUS_POINT,
} from './rewardOrders'
import type { SortingAndFilterResult } from './sortingAndFilter'

function describeOrder({ orderBy, orderAscending }: Partial<SortingSelection>): string {
  if (orderBy === ORDER_BY_CLOSEST_DATE) return 'LatestDate'
  if (orderBy === ORDER_BY_END_DATE) return 'EndDate'
  if (orderBy !== ORDER_BY_REQUIRED_BONUS_POINT) return ''
  return orderAscending ? 'Required Points: Low - High' : 'Required Points: High - Low'
}

/** A description of the confirmed choice for the reports, the same in every language. */
export function describeChoice(result: SortingAndFilterResult): string {
  const { currentSortingSelection, currentFilterOption, isHaveInventoryFilter } = result
  const range = currentFilterOption
    ? `${currentFilterOption.requirePointRangeStart}${currentFilterOption.requirePointRangeEnd}`
    : ''
  const categories = result.selectedFilterOptionMap.flatMap(entry => entry.selectedFilterOptionList)
  return [
    describeOrder(currentSortingSelection ?? {}),
    `L${range}`,
    `H${isHaveInventoryFilter ? 'yes' : 'no'}`,
    `rewardcategory${categories.join(',')}`,
  ].join('_')
}
