import type { FilterGroup } from '@/ui/sortAndFilter/filterGroups'

/** The top of the points filter: a range that ends here has no upper bound. */
export const REWARD_MAX_POINT_FILTER = 100_000

export type RewardFilter = {
  /** The least points. */
  start: number
  /** The most points; 100000 stands for no bound. */
  end: number
  /** The place of the order in the list that shoppers choose from. */
  sortIndex: number
  filterGroups: FilterGroup[]
  isLoading?: boolean
}

export const defaultFilter: Readonly<RewardFilter> = {
  start: 0,
  end: REWARD_MAX_POINT_FILTER,
  sortIndex: 0,
  filterGroups: [],
}
