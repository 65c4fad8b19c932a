import { useEffect, useState } from 'react'
import type { RouteName, ScreenProps } from '@/core/navigation'
import { PasswordField } from '@/features/account/password/PasswordField'
import { countBiometricOffer } from './biometricOffer'
import { BiometricOfferPage } from './BiometricOfferPage'

type BiometricEnableParams = {
  /** What has been typed already. The page asks for it where it is empty. */
  passwordText: string
  /** Goes on with what the member was about to confirm, and turns biometric login on with it. */
  handleBiometricLogin: (password: string) => void
  /** Goes on without biometric login. */
  handleBiometricCancel: () => void
  /** Write-only. Where the opener leads in the end. */
  redirect?: RouteName
  /** Write-only. */
  redirectParams?: object
}

declare module '@/core/navigation' {
  interface RouteParams {
    BiometricEnable: { params: BiometricEnableParams }
  }
}

/** Offers biometric login to members who are about to redeem or to enrol. */
export function BiometricEnableScreen({ navigation, route }: ScreenProps<'BiometricEnable'>) {
  const { passwordText, handleBiometricLogin, handleBiometricCancel } = route.params.params
  const [password, setPassword] = useState(passwordText)
  useEffect(() => void countBiometricOffer().catch(() => undefined), [])

  const enable = () => {
    handleBiometricLogin(password)
    navigation.goBack()
  }

  const decline = () => {
    navigation.goBack()
    handleBiometricCancel()
  }

  return (
    <BiometricOfferPage onEnable={enable} onDecline={decline}>
      {!passwordText && <PasswordField value={password} onChangeText={setPassword} />}
    </BiometricOfferPage>
  )
}
