import { StackActions } from '@react-navigation/native'
import { isAnyOf, type UnknownAction } from '@reduxjs/toolkit'
import { i18n } from '@/core/language/i18n'
import type { RouteParams, ScreenProps } from '@/core/navigation'
import { getAlertText, isRefusal } from '@/core/requests/refusalText'
import { requireConnection } from '@/core/requests/requireConnection'
import { answered } from '@/core/runWorkers'
import { setStorageForItem } from '@/core/settings/storage'
import { storageKeys } from '@/core/settings/storageKeys'
import { useAppDispatch } from '@/core/state'
import { useSingleRun } from '@/core/useSingleRun'
import { whenInFront } from '@/core/whenInFront'
import { dialogs } from '@/ui/dialogs/dialogs'
import { nameEdit, profileEdit } from './editProfileActions'
import { refreshProfile } from './refreshProfile'

const isSaved = isAnyOf(profileEdit.loaded, nameEdit.loaded)
const isRefused = isAnyOf(profileEdit.failed, nameEdit.failed)

/** Saves the entries of a form and opens the next page. After a failure, the form stays. */
export function useProfileSave(
  navigation: Pick<
    ScreenProps<'EditProfile'>['navigation'],
    'dispatch' | 'isFocused' | 'addListener'
  >,
  result: RouteParams['UpdateUserProfileResult'] = { redirect: 'Home' },
) {
  const dispatch = useAppDispatch()
  return useSingleRun(async (edit: UnknownAction | Promise<UnknownAction>) => {
    if (!(await requireConnection())) return
    const answer = await answered(dispatch(await edit))
    if (isSaved(answer)) {
      await setStorageForItem(storageKeys.IS_FIRST_LOGIN, false).catch(() => undefined)
      // Otherwise the next page loads the new profile.
      if (!navigation.isFocused()) void refreshProfile()
      await whenInFront(navigation)
      // Replaces the form, so that "back" does not lead to it.
      navigation.dispatch(StackActions.replace('UpdateUserProfileResult', result))
    } else if (isRefused(answer)) {
      // If the answer was lost, the change may have been saved.
      if (!isRefusal(answer.payload)) void refreshProfile()
      const text = getAlertText(answer.payload)
      // Also after the member has left the form.
      if (text) void dialogs.alert(text, { title: i18n.t('txt_error') })
    }
  })
}
