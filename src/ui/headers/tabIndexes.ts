export const FIRST_TAB_INDEX = 0
export const SECOND_TAB_INDEX = 1
