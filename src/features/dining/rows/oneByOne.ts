import { ITEM_PRE_PAGE } from '@/ui/lists/paging'

/**
 * For lists of restaurants and shops. Drawn one by one, no row with its rewards holds a frame up while
 * the list scrolls.
 */
export const oneByOne = {
  initialNumToRender: ITEM_PRE_PAGE,
  maxToRenderPerBatch: 1,
  // Once a frame, or a fast scroll comes to where nothing is drawn yet.
  updateCellsBatchingPeriod: 16,
  windowSize: 5,
}
