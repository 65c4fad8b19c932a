import type { Mall } from '@/core/database/records'
import type { PickerState } from '@/core/pickerState'

/** The mall whose washrooms the quick links open: the first one while all are selected. */
export function getMallInfoForQuickLink({
  headerMenuItems,
  menuIndex,
}: Pick<PickerState, 'headerMenuItems' | 'menuIndex'>): Mall | undefined {
  // The menu begins with the entry for all malls.
  return headerMenuItems[Math.max(menuIndex, 1)] as Mall | undefined
}
