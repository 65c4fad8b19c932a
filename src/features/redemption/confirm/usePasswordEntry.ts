import { useEffect, useEffectEvent, useState } from 'react'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { getStorage, setStorageText } from '@/core/settings/storage'
import { ASYNC_STORAGE_FALSE, ASYNC_STORAGE_TRUE, storageKeys } from '@/core/settings/storageKeys'
import { useSingleRun } from '@/core/useSingleRun'
import { isBiometricLoginOn } from '@/features/account/biometrics/biometricRegistration'
import {
  authenticate,
  findBiometry,
  noBiometry,
  offerBiometricSettings,
} from '@/features/account/biometrics/biometry'
import { findOwnPassword } from '@/features/account/biometrics/ownPassword'
import { useDialogs } from '@/ui/dialogs/dialogs'

const endBiometricOffer = () =>
  setStorageText(storageKeys.IS_BIO_AUTH_REQUIRE, ASYNC_STORAGE_FALSE).catch(() => undefined)

/** Biometrics are only offered if a stored flag was set before the page opened. */
export function usePasswordEntry(
  { navigation, route }: ScreenProps<'PointCashRewardRedeemConfirm'>,
  submit: (password: string) => void,
) {
  const dialogs = useDialogs()
  const [password, setPassword] = useState('')
  const [isPasswordMissing, setIsPasswordMissing] = useState(false)
  const [biometry, setBiometry] = useState(noBiometry)

  function refuse(text: string) {
    setIsPasswordMissing(true)
    void dialogs.alert(text)
  }

  const begin = useEffectEvent(async (wish: string | null) => {
    if (wish !== ASYNC_STORAGE_TRUE) return
    await endBiometricOffer()
    setBiometry(await findBiometry())
    const kept = (await isBiometricLoginOn()) ? await findOwnPassword() : undefined
    // The password is only filled in; the member still has to confirm.
    if (kept !== undefined && (await authenticate())) setPassword(kept)
  })
  useEffect(() => {
    void getStorage(storageKeys.IS_BIO_AUTH_REQUIRE).then(
      wish => begin(wish),
      () => undefined,
    )
    return () => void endBiometricOffer()
  }, [])

  const [proceedWithBiometrics] = useSingleRun(async () => {
    if (biometry.isOffInSettings) {
      // Biometrics may have been turned on in the phone's settings meanwhile.
      const found = await findBiometry()
      setBiometry(found)
      if (!found.label) return offerBiometricSettings(dialogs)
    }
    const kept = (await isBiometricLoginOn()) ? await findOwnPassword() : undefined
    if (kept === undefined) {
      return navigation.navigate('BiometricEnablePage', {
        routeFrom: 'PointCashRewardRedeemConfirm',
      })
    }
    if (!(await authenticate())) return refuse(i18n.t('txt_login_biometric_fail'))
    setPassword(kept)
    submit(kept)
  })

  const { isEnableBiometricAuthenticationSuccess: isEnabled, password: enabled } = route.params
  const submitEnabled = useEffectEvent(() => {
    // Removes the password from the parameters, which are kept longer than it is needed.
    navigation.setParams({
      isEnableBiometricAuthenticationSuccess: undefined,
      username: undefined,
      password: undefined,
    })
    void findBiometry().then(setBiometry)
    if (!enabled) return
    setPassword(enabled)
    submit(enabled)
  })
  useEffect(() => {
    if (!isEnabled) return
    const nextTurn = setTimeout(() => submitEnabled(), 0)
    return () => clearTimeout(nextTurn)
  }, [isEnabled])

  return {
    password,
    changePassword: setPassword,
    isPasswordMissing,
    biometry,
    proceedWithBiometrics: () => void proceedWithBiometrics(),
    confirm() {
      if (password) submit(password)
      else refuse(i18n.t('txt_enter_password_empty'))
    },
  }
}
