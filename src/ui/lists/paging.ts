/** The number of entries in one request to a service. */
export const PAGE_SIZE = 20

// For lists that are loaded completely and shown page by page
export const START_PAGE_INDEX = 1
export const JUMP_PAGE_STEP = 1
export const ITEM_PRE_PAGE = 6
export const FIRST_RESULT = 0
export const SECOND_RESULT = 1

/** For lists in a grid. */
export const LIST_COLUMNS = 2
