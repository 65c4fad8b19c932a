import type { FilterGroup } from '@/ui/sortAndFilter/filterGroups'

/** The highest value of the filter for points, which means that there is no limit. */
export const REWARD_MAX_POINT_FILTER = 100_000

export type RewardFilter = {
  /** The lowest number of points. */
  start: number
  /** The highest number of points; 100000 means that there is no limit. */
  end: number
  /** The position of the order in the list that shoppers choose from. */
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
