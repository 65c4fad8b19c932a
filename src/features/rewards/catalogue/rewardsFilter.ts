import { REWARD_MAX_POINT_FILTER } from '@/core/settings/constants'
import type { FilterGroup } from '@/ui/sortAndFilter/filterGroups'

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
