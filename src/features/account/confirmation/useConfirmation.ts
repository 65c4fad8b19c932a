import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { i18n } from '@/core/language/i18n'
import { NavigationService, type ScreenProps } from '@/core/navigation'
import { getAlertText, isRefusal } from '@/core/requests/refusalText'
import { getUserLogin } from '@/core/session/session'
import { useSingleRun } from '@/core/useSingleRun'
import { whenInFront } from '@/core/whenInFront'
import { shouldOfferBiometricLogin } from '@/features/account/biometrics/biometricOffer'
import {
  isBiometricLoginOn,
  registerBiometricAuthentication,
  updateBiometricPassword,
} from '@/features/account/biometrics/biometricRegistration'
import {
  authenticate,
  findBiometry,
  noBiometry,
  offerBiometricSettings,
} from '@/features/account/biometrics/biometry'
import { toUsername } from '@/features/account/biometrics/credentialKeychain'
import { findOwnPassword } from '@/features/account/biometrics/findOwnPassword'
import { findMember } from '@/features/account/profile/findMember'
import { useDialogs } from '@/ui/dialogs/dialogs'

export type Outcome = { isDone: true } | { isDone: false; failure: unknown }

type ConfirmationInputs = {
  /** Asks the service for what is being confirmed. */
  send: (password: string, loginToken: string) => Promise<Outcome>
  /** The status with which the service refuses a password. */
  wrongPasswordStatus: string
  /** Leads on once the service has agreed. */
  onDone: () => void
}

type Consent = { password: string; isEnabling: boolean }

const findLogin = () => getUserLogin().catch(() => null)

/**
 * The member's word for something that costs points: the password, typed or unlocked by a face or a
 * finger. Until the service has answered, nothing is sent a second time.
 */
export function useConfirmation({ send, wrongPasswordStatus, onDone }: ConfirmationInputs) {
  const navigation = useNavigation<ScreenProps<'BiometricEnable'>['navigation']>()
  const dialogs = useDialogs()
  const [password, setPassword] = useState('')
  const [isPasswordMissing, setIsPasswordMissing] = useState(false)
  const [biometry, setBiometry] = useState(noBiometry)
  const unlocked = useRef<string>(undefined)
  const wasOffered = useRef(false)

  function changePassword(text: string) {
    setPassword(text)
    setIsPasswordMissing(false)
  }

  /** Answers whether there was anything to unlock: the entry may be another member's. */
  async function unlock(): Promise<boolean> {
    const kept = await findOwnPassword()
    if (kept === undefined) return false
    if (await authenticate()) {
      unlocked.current = kept
      changePassword(kept)
    }
    return true
  }

  const begin = useEffectEvent(async (loginToken: string | null) => {
    if (!loginToken) return NavigationService.open('LoginConfirm')
    const found = await findBiometry()
    setBiometry(found)
    if (found.label && (await isBiometricLoginOn())) await unlock()
  })
  useEffect(() => void findLogin().then(token => begin(token)), [])

  /** Answers with nothing when the member goes back. */
  const offerBiometrics = () =>
    new Promise<Consent | undefined>(resolve => {
      const stop = navigation.addListener('focus', () => {
        stop()
        resolve(undefined)
      })
      navigation.navigate('BiometricEnable', {
        params: {
          passwordText: password,
          handleBiometricLogin: entered => resolve({ password: entered, isEnabling: true }),
          handleBiometricCancel: () => resolve({ password, isEnabling: false }),
        },
      })
    })

  function tellFailure(failure: unknown, sentPassword: string) {
    const isOutdated =
      isRefusal(failure) &&
      failure.status === wrongPasswordStatus &&
      unlocked.current === sentPassword
    unlocked.current = undefined
    const text = isOutdated ? i18n.t('txt_redeem_biometric_fail') : getAlertText(failure)
    if (text) void dialogs.alert(text)
  }

  async function spend({ password: given, isEnabling }: Consent) {
    changePassword(given)
    if (!given) return setIsPasswordMissing(true)
    const loginToken = await findLogin()
    if (!loginToken) return NavigationService.open('LoginConfirm')
    // Known before the request: the profile is loaded anew as soon as points have been spent.
    const member = await findMember(loginToken)
    const outcome = await send(given, loginToken)
    if (!outcome.isDone) return tellFailure(outcome.failure, given)

    // The points are gone. Whatever becomes of the biometrics, nothing may ask for them again.
    if (member && isEnabling) {
      if (await authenticate()) await registerBiometricAuthentication(toUsername(member), given)
    } else if (member && (await isBiometricLoginOn())) {
      await updateBiometricPassword(member, given).catch(() => undefined)
    }
    await whenInFront(navigation)
    onDone()
  }

  async function confirmByPassword() {
    if (!password) return setIsPasswordMissing(true)
    const mayOffer = !wasOffered.current && (biometry.label !== '' || biometry.isOffInSettings)
    wasOffered.current = true
    const isOffered = mayOffer && (await shouldOfferBiometricLogin())
    return isOffered ? offerBiometrics() : { password, isEnabling: false }
  }

  async function confirmByBiometrics() {
    // They may have been turned on in the phone's settings meanwhile.
    const found = await findBiometry()
    setBiometry(found)
    if (!found.label) return void offerBiometricSettings(dialogs)
    // What was unlocked stands in the field, and the member still confirms.
    if ((await isBiometricLoginOn()) && (await unlock())) return undefined
    return offerBiometrics()
  }

  const [run, isAtWork] = useSingleRun(async (ask: () => Promise<Consent | undefined | void>) => {
    const consent = await ask()
    if (consent) await spend(consent)
  })

  return {
    password,
    changePassword,
    isPasswordMissing,
    biometry,
    confirm: () => void run(confirmByPassword),
    proceedWithBiometrics: () => void run(confirmByBiometrics),
    isAtWork,
  }
}
