export const FILTER_IS_CANCELLED = 'FILTER_IS_CANCELLED'
export const FILTER_NO_USED_OR_COLLECTED = 'FILTER_NO_USED_OR_COLLECTED'
export const FILTER_IS_EXPIRED = 'FILTER_IS_EXPIRED'
export const FILTER_IS_USED_OR_COLLECTED = 'FILTER_IS_USED_OR_COLLECTED'

/** The filter of the wallet. If nothing is set, everything is shown. */
export type RedemptionFilter = {
  isUsedOrCollectedFilter: boolean
  isExpiredFilter: boolean
  isRedeemedFilter: boolean
  isCancelledFilter: boolean
}

export const noFilter: RedemptionFilter = {
  isUsedOrCollectedFilter: false,
  isExpiredFilter: false,
  isRedeemedFilter: false,
  isCancelledFilter: false,
}
