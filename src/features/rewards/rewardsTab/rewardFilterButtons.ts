// The buttons above the rewards
export const ALL_FILTER_BUTTON = 0
export const RECOMMENDED_FILTER_BUTTON = 1
export const EVENTS_FILTER_BUTTON = 2

// The buttons above the bookmarks
export const BRAND_FILTER_TYPE_BUTTON = 0
export const POINT_CASH_REWARD_TYPE_BUTTON = 1
