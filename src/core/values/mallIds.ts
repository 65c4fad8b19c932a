/** The id that stands for all malls; analytics reports write it as "0". */
export const ALL_MALL = 1
/** The mall of an object that is valid in several malls. */
export const MASTER_LEVEL_MALL_ID = 0
