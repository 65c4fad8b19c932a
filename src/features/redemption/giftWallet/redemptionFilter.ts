/** What the wallet shows: everything, unless some of these are set. */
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
