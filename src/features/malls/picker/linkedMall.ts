import { idsOf } from '@/core/links/linkPath'
import { store } from '@/core/state'
import { ALL_MALL } from '@/core/values/mallIds'
import { mallDBHelper } from '@/features/malls/records/mallDBHelper'
import { allowMallNotice } from '@/ui/mallPicker/mallNotice'
import { updateMallHeaderIdx } from '@/ui/mallPicker/mallPickerActions'

/** Selects the mall at the beginning of a link's path for the whole app; all malls if it is unknown. */
export function handleUpdateMallIdFromDeeplink(path: string): number {
  const [mallId] = idsOf(path)
  if (mallId === store.getState().details.selectedMall) return mallId
  const selected = mallDBHelper.checkIsValidMallId(mallId) ? mallId : ALL_MALL
  allowMallNotice(true)
  store.dispatch(updateMallHeaderIdx(selected))
  return selected
}
