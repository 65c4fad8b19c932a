import { getLanguageCodeFromLanguageSetting } from '@/core/language/languageCodes'
import { NotificationService } from '@/core/push/notificationService'
import { logFailure } from '@/core/reports/reportFailure'
import { urls } from '@/core/requests/urls'
import { getStorage, setStorageText } from '@/core/settings/storage'
import { storageKeys } from '@/core/settings/storageKeys'
import { store } from '@/core/state'
import { parkingService } from '@/features/parking/service/parkingService'
import { parseRecord } from '@/ui/browser/pageMessages'

/** The driver's data in the charging service, which does not know the app's members. */
type EvChargerIdentity = { evToken: string; evId: string; atlNum: string }

/** A script that makes the service's page post the driver's data. */
export const identityScript = `(function () {
  function valueOf(id) {
    var field = document.getElementById(id)
    return (field && field.value) || ''
  }
  var identity = { evToken: valueOf('ev_token'), evId: valueOf('ev_id'), atlNum: valueOf('atl_num') }
  if (identity.evToken && identity.evId && identity.atlNum) {
    window.ReactNativeWebView.postMessage(JSON.stringify(identity))
  }
})()
true`

export function readEvChargerIdentity(text: string): EvChargerIdentity | null {
  const { evToken, evId, atlNum } = parseRecord(text) ?? {}
  const isText = (value: unknown): value is string => typeof value === 'string' && value !== ''
  return isText(evToken) && isText(evId) && isText(atlNum) ? { evToken, evId, atlNum } : null
}

/** Encodes characters that would end or change a value. The service may have encoded the others already. */
const escapeValue = (value: string) =>
  value.replace(/[&#+\s]|%(?![\da-f]{2})/gi, character => encodeURIComponent(character))

export async function getEvChargerAddress(): Promise<string> {
  const { vipLanguage } = store.getState().settings
  const address = urls.evChargerWebviewBaseUrl + getLanguageCodeFromLanguageSetting(vipLanguage)
  const text = await getStorage(storageKeys.EV_CHARGER_TOKEN).catch(
    logFailure('The EV charging identity could not be read'),
  )
  if (!text) return address
  const identity = readEvChargerIdentity(text)
  if (identity) {
    const [id, token] = [identity.evId, identity.evToken].map(escapeValue)
    return `${address}&ev_id=${id}&ev_token=${token}`
  }
  logFailure('The EV charging identity could not be read')('It is no record of texts')
  return address
}

/** Stores what the page has posted, and registers the phone for messages about charging. */
export async function keepEvChargerIdentity(text: string, { evId }: EvChargerIdentity) {
  setStorageText(storageKeys.EV_CHARGER_TOKEN, text).catch(
    logFailure('The EV charging identity was not kept'),
  )
  const token = await NotificationService.getDeviceToken()
  await parkingService.evChargingReg(evId, token, store.getState().settings.vipLanguage)
}
