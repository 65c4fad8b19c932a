import { useState } from 'react'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { useAppSelector } from '@/core/state'
import { useSingleRun } from '@/core/useSingleRun'
import { confirmPassword } from '@/features/account/login/confirmPassword'
import { actionCreators } from '@/features/account/profile/editProfileActions'
import { useProfileSave } from '@/features/account/profile/useProfileSave'
import { AppText } from '@/ui/display/AppText'
import { FieldGroup } from '@/ui/fields/FieldGroup'
import { FormContent } from '@/ui/headers/FormContent'
import { FormScreenFrame } from '@/ui/headers/FormScreenFrame'
import { LoadingOverlay } from '@/ui/overlays/LoadingOverlay'
import { PasswordField } from './PasswordField'

declare module '@/core/navigation' {
  interface RouteParams {
    ConfirmPassword: undefined
  }
}

/** Asks for the member's password, and then saves a change of the profile. */
export function ConfirmPasswordScreen({ navigation }: ScreenProps<'ConfirmPassword'>) {
  const pendingEdit = useAppSelector(({ editProfileInfo: { editProfile } }) =>
    editProfile?.shouldConfirmPassword ? editProfile : undefined,
  )
  // A failed save removes the change from the store, but the member may try again.
  const [edit] = useState(pendingEdit)
  const [password, setPassword] = useState('')
  const [errorText, setErrorText] = useState<string>()
  const [save] = useProfileSave(navigation, {})

  const [confirm, isAtWork] = useSingleRun(async () => {
    if (!password) return setErrorText(i18n.t('txt_password_empty'))
    if (!edit) return
    const confirmation = await confirmPassword(password)
    if (!('loginToken' in confirmation)) return setErrorText(confirmation.refusalText)
    const token = confirmation.loginToken
    await save(actionCreators.editUserProfile({ ...edit, token, shouldConfirmPassword: false }))
  })

  return (
    <FormScreenFrame
      title={i18n.t('txt_edit_your_profile')}
      hideLeftButton={false}
      onRightButtonPress={() => void confirm()}
    >
      <FormContent hasPattern>
        <AppText look="body">{i18n.t('txt_enter_current_password_confirm_changes')}</AppText>
        <FieldGroup label={i18n.t('txt_current_password')} error={errorText}>
          <PasswordField
            value={password}
            onChangeText={text => {
              setPassword(text)
              setErrorText(undefined)
            }}
            placeholder={i18n.t('txt_current_password')}
            isWrong={Boolean(errorText)}
          />
        </FieldGroup>
      </FormContent>
      <LoadingOverlay isVisible={isAtWork} mayBeLeft />
    </FormScreenFrame>
  )
}
