/** How many entries a service is asked for at a time. */
export const PAGE_SIZE = 20

// For lists that come whole and are shown page by page
export const START_PAGE_INDEX = 1
export const JUMP_PAGE_STEP = 1
export const ITEM_PRE_PAGE = 6
export const FIRST_RESULT = 0
export const SECOND_RESULT = 1

/** Of a list that is a grid. */
export const LIST_COLUMNS = 2
