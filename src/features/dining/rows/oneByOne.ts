import { ITEM_PRE_PAGE } from '@/ui/lists/paging'

/** Rows of restaurants and shops are rendered one at a time, so that none delays a frame while scrolling. */
export const oneByOne = {
  initialNumToRender: ITEM_PRE_PAGE,
  maxToRenderPerBatch: 1,
  // Once per frame; otherwise fast scrolling would reach rows that are not rendered yet.
  updateCellsBatchingPeriod: 16,
}
