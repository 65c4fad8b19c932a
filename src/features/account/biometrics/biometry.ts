import { Platform } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { BiometricError, BIOMETRY_NOT_ENROLLED } from '@/platform/biometricError'
import { biometrics } from '@/platform/biometrics'
import { links } from '@/platform/links'
import type { Dialogs } from '@/ui/dialogs/dialogs'

const BIOMETRY_TYPE_FACE_ID = 'FaceID'

export type Biometry = {
  /** The phone's name for its check, such as "Face ID"; empty if no check is possible. */
  label: string
  /** No face or finger is registered, or the app may not use the sensor. */
  isOffInSettings: boolean
}

/** Without a sensor, as in a browser, no check is offered. */
export const noBiometry: Biometry = { label: '', isOffInSettings: false }

export async function findBiometry(): Promise<Biometry> {
  try {
    const type = await biometrics.getType()
    const otherLabel = i18n.t(Platform.OS === 'ios' ? 'txt_touch_id' : 'txt_fingerprint')
    const label = type === BIOMETRY_TYPE_FACE_ID ? i18n.t('txt_face_id') : otherLabel
    return { ...noBiometry, label }
  } catch (error) {
    const isOffInSettings = error instanceof BiometricError && error.code === BIOMETRY_NOT_ENROLLED
    return { ...noBiometry, isOffInSettings }
  }
}

export function authenticate(): Promise<boolean> {
  return biometrics.authenticate(i18n.t('txt_biometric_desc'), i18n.t('txt_cancel')).then(
    () => true,
    () => false,
  )
}

export async function offerBiometricSettings(dialogs: Dialogs) {
  const labels = {
    resolveButtonLabel: i18n.t('txt_enable'),
    rejectButtonLabel: i18n.t('txt_cancel'),
  }
  const title = i18n.t('txt_enable_biometric_permission')
  if (await dialogs.isConfirmed('', { title, ...labels })) await links.openAppSettings()
}
