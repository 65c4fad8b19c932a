import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { logFailure } from '@/core/reports/reportFailure'
import { useAppSelector } from '@/core/state'
import { useSingleRun } from '@/core/useSingleRun'
import { removeBiometricAuthentication } from '@/features/account/biometrics/biometricRegistration'
import { getBiometricTerms } from '@/features/account/biometrics/biometricTerms'
import { type Biometry, offerBiometricSettings } from '@/features/account/biometrics/biometry'
import { useDialogs } from '@/ui/dialogs/dialogs'
import { TextLink } from '@/ui/display/TextLink'
import { SwitchRow } from './SwitchRow'

type BiometricRowProps = Pick<ScreenProps<'AppSettings'>, 'navigation'> & {
  biometry: Biometry
  isOn: boolean
  /** Resolves when the row has been updated. */
  onChange: () => Promise<void>
}

export function BiometricRow({ navigation, biometry, isOn, onChange }: BiometricRowProps) {
  const dialogs = useDialogs()
  const profile = useAppSelector(state => state.memberProfile.memberProfile?.content)
  const title = i18n.t('txt_setting_biometric_authentication')

  async function turnOff() {
    const labels = { resolveButtonLabel: i18n.t('txt_okay') }
    const isSure = await dialogs.isConfirmed('', {
      title: i18n.t('txt_turn_off_biometric_authentication'),
      ...labels,
    })
    if (!isSure) return
    await removeBiometricAuthentication().catch(logFailure('Biometric login was not turned off'))
    await onChange()
  }

  const [change] = useSingleRun(async () => {
    if (isOn) return turnOff()
    if (biometry.isOffInSettings) return offerBiometricSettings(dialogs)
    // `push`, because the settings may have been opened from another login page.
    navigation.push('Login', {
      nextRouteToReplace: 'More',
      biometricLogin: true,
      phonePrefix: profile?.phonePrefix,
      phone: profile?.phone,
    })
  })

  if (!biometry.label && !biometry.isOffInSettings) return null
  const openTerms = () => navigation.navigate('Browser', getBiometricTerms())
  return (
    <SwitchRow
      title={title}
      link={<TextLink onPress={openTerms}>{title}</TextLink>}
      isOn={isOn}
      onPress={() => void change()}
    />
  )
}
