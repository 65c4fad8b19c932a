import type { Mall } from '@/core/database/records'
import type { PickerState } from '@/core/pickerState'

/** The mall whose washrooms the quick links open: the first one if all malls are selected. */
export function getMallInfoForQuickLink({
  headerMenuItems,
  menuIndex,
}: Pick<PickerState, 'headerMenuItems' | 'menuIndex'>): Mall | undefined {
  // The first entry of the menu stands for all malls.
  return headerMenuItems[Math.max(menuIndex, 1)] as Mall | undefined
}
