import { CommonActions } from '@react-navigation/native'
import { useState } from 'react'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { useAppDispatch } from '@/core/state'
import { useSingleRun } from '@/core/useSingleRun'
import { whenInFront } from '@/core/whenInFront'
import { confirmPassword } from '@/features/account/login/confirmPassword'
import { PasswordField } from '@/features/account/password/PasswordField'
import { actionCreators } from '@/features/account/profile/memberProfileActions'
import { useDialogs } from '@/ui/dialogs/dialogs'
import { LoadingOverlay } from '@/ui/overlays/LoadingOverlay'
import { BiometricOfferPage } from './BiometricOfferPage'
import { registerBiometricAuthentication } from './biometricRegistration'
import { authenticate } from './biometry'
import { toUsername } from './credentialKeychain'

declare module '@/core/navigation' {
  interface RouteParams {
    /** The page that opens this one gets `BiometricResult` among its own parameters. */
    BiometricEnablePage: { routeFrom: RouteName }
  }
}

export type BiometricResult = {
  /** Write-only. */
  username: string
  password: string
  isEnableBiometricAuthenticationSuccess: true
}

/** Turns biometric login on for the current member, and returns the password to the page before. */
export function BiometricEnablePageScreen({
  navigation,
  route,
}: ScreenProps<'BiometricEnablePage'>) {
  const dispatch = useAppDispatch()
  const dialogs = useDialogs()
  const [password, setPassword] = useState('')
  const [errorText, setErrorText] = useState<string>()

  const [enable, isAtWork] = useSingleRun(async () => {
    setErrorText(undefined)
    if (!password) {
      setErrorText(i18n.t('txt_wrong_password'))
      return void dialogs.alert(i18n.t('txt_enter_password_empty'))
    }

    const confirmation = await confirmPassword(password)
    // If the member has gone back meanwhile, nothing must follow.
    await whenInFront(navigation)
    if (!('loginToken' in confirmation)) {
      const { refusalText } = confirmation
      setErrorText(refusalText)
      if (refusalText) void dialogs.alert(refusalText)
      return
    }

    dispatch(actionCreators.getMemberProfile(confirmation.loginToken))
    const username = toUsername(confirmation.member)
    const isOn =
      (await authenticate()) && (await registerBiometricAuthentication(username, password))
    if (!isOn) return void dialogs.alert(i18n.t('txt_login_biometric_fail'))
    const result: BiometricResult = {
      username,
      password,
      isEnableBiometricAuthenticationSuccess: true,
    }
    await whenInFront(navigation)
    navigation.dispatch(CommonActions.navigate(route.params.routeFrom, result))
  })

  return (
    <>
      <BiometricOfferPage onEnable={() => void enable()} onDecline={() => navigation.goBack()}>
        <PasswordField value={password} onChangeText={setPassword} error={errorText} />
      </BiometricOfferPage>
      <LoadingOverlay isVisible={isAtWork} onBack={() => navigation.goBack()} />
    </>
  )
}
