import { logFailure } from '@/core/reports/reportFailure'
import { setStorageText } from '@/core/settings/storage'
import { storageKeys } from '@/core/settings/storageKeys'

/** Makes the next confirmation offer biometrics instead of the password. */
export function offerBiometrics() {
  setStorageText(storageKeys.IS_BIO_AUTH_REQUIRE, 'true').catch(
    logFailure('The confirmation will ask for the password'),
  )
}
