import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { i18n } from '@/core/language/i18n'
import { NavigationService, type ScreenProps } from '@/core/navigation'
import { getUntoldText, isRefusal } from '@/core/requests/refusalText'
import { findLogin } from '@/core/session/session'
import { useSingleRun } from '@/core/useSingleRun'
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
import { type SpendingOrder, useSpending } from '@/features/account/spending/spendOnce'
import { useDialogs } from '@/ui/dialogs/dialogs'

type ConfirmationInputs = {
  /** What is being confirmed. */
  getSpending: (loginToken: string) => SpendingOrder
  /** Asks the service for it. Answers with its refusal, if any, and fails where no answer has come. */
  send: (password: string, loginToken: string) => Promise<object | undefined>
  /** The status with which the service refuses a password. */
  wrongPasswordStatus: string
  /** Leads on once the service has agreed, or to an earlier try that went through. */
  onDone: (isEarlier: boolean) => void
}

type Consent = { password: string; isEnabling: boolean }

/** For the next login by a face or a finger: the password that the service has just taken. */
async function keepPassword(
  { password, isEnabling }: Consent,
  loginToken: string,
  navigation: { isFocused: () => boolean },
) {
  const member = await findMember(loginToken)
  if (member && isEnabling) {
    // The check would cover whatever the member has gone on to.
    if (navigation.isFocused() && (await authenticate()))
      await registerBiometricAuthentication(toUsername(member), password)
  } else if (member && (await isBiometricLoginOn())) {
    await updateBiometricPassword(member, password)
  }
}

/**
 * The member's word for something that costs points: the password, typed or unlocked by a face or a
 * finger. Until the service has answered, nothing is sent a second time.
 */
export function useConfirmation({
  getSpending,
  send,
  wrongPasswordStatus,
  onDone,
}: ConfirmationInputs) {
  const navigation = useNavigation<ScreenProps<'BiometricEnable'>['navigation']>()
  const dialogs = useDialogs()
  const spendOnce = useSpending()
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

  function tellRefusal(refusal: object, sentPassword: string) {
    const isOutdated =
      isRefusal(refusal) &&
      refusal.status === wrongPasswordStatus &&
      unlocked.current === sentPassword
    unlocked.current = undefined
    const text = isOutdated ? i18n.t('txt_redeem_biometric_fail') : getUntoldText(refusal)
    if (text) void dialogs.alert(text)
  }

  async function spend(consent: Consent) {
    const { password: given } = consent
    changePassword(given)
    if (!given) return setIsPasswordMissing(true)
    const loginToken = await findLogin()
    if (!loginToken) return NavigationService.open('LoginConfirm')
    const answer = await spendOnce(getSpending(loginToken), async () => {
      const refusal = await send(given, loginToken)
      // The points are gone. Whatever becomes of the biometrics, nothing may ask for them again.
      if (!refusal) await keepPassword(consent, loginToken, navigation).catch(() => undefined)
      return refusal
    })
    if (answer === 'done' || answer === 'doneBefore') onDone(answer === 'doneBefore')
    else if (answer !== 'told') tellRefusal(answer, given)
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
