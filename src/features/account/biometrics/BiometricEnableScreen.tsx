import { useEffect, useState } from 'react'
import type { RouteName, ScreenProps } from '@/core/navigation'
import { PasswordField } from '@/features/account/password/PasswordField'
import { countBiometricOffer } from './biometricOffer'
import { BiometricOfferPage } from './BiometricOfferPage'

type BiometricEnableParams = {
  /** The password, if it has been typed already; otherwise the page asks for it. */
  passwordText: string
  /** Continues with what the member was about to confirm, and turns on biometric login. */
  handleBiometricLogin: (password: string) => void
  /** Continues without biometric login. */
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
