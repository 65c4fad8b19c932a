import { idsOf } from '@/core/links/linkPath'
import { store } from '@/core/state'
import { ALL_MALL } from '@/core/values/mallIds'
import { mallDBHelper } from '@/features/malls/records/mallDBHelper'
import { allowMallNotice } from '@/ui/mallPicker/mallNotice'
import { updateMallHeaderIdx } from '@/ui/mallPicker/mallPickerActions'

/**
 * Makes the mall that a link begins with the selected one of the whole app, and answers with its id.
 * Without a mall that the app knows, this is all malls.
 */
export function handleUpdateMallIdFromDeeplink(path: string): number {
  const [mallId] = idsOf(path)
  if (mallId === store.getState().details.selectedMall) return mallId
  const selected = mallDBHelper.checkIsValidMallId(mallId) ? mallId : ALL_MALL
  allowMallNotice(true)
  store.dispatch(updateMallHeaderIdx(selected))
  return selected
}
