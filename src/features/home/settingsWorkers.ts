import { LANGUAGE_CODES_LONG, LANGUAGE_CODES_SHORT } from '@/core/constants'
import { clearLastRefreshTime } from '@/core/database/refreshTimes'
import { getStorage, setStorageText, setStoredLanguage } from '@/core/storage'
import { storageKeys } from '@/core/storageKeys'
import { type Dispatching, worker } from '@/core/workers'
import { enumValuesService } from './enumValuesService'
import { actionCreators, homeAnswers, type SettingsChanges } from './homeActions'

async function loadEnumValues({ dispatch }: Dispatching) {
  try {
    dispatch(homeAnswers.enumValuesLoaded(await enumValuesService.fetchEnumValues()))
  } catch (error) {
    dispatch(homeAnswers.enumValuesFailed(error))
  }
}

async function readSettings({ dispatch }: Dispatching) {
  try {
    const storedLanguage = await getStorage(storageKeys.CURRENT_LANGUAGE)
    const storedFlag = await getStorage(storageKeys.NOTIFICATION_ENABLED)
    const language = LANGUAGE_CODES_SHORT.find(code => code === storedLanguage) ?? null
    await loadEnumValues({ dispatch })
    dispatch(homeAnswers.settingsLoaded({ language, isAllowNotification: storedFlag === '1' }))
  } catch (error) {
    dispatch(homeAnswers.settingsFailed(error))
  }
}

async function writeSettings(changes: SettingsChanges, { dispatch }: Dispatching) {
  try {
    const { language, isAllowNotification } = changes
    if (language) {
      await setStoredLanguage(language)
      // The campaign banners are stored in one language.
      clearLastRefreshTime('CampaignBanner', [...LANGUAGE_CODES_LONG])
    }
    if (typeof isAllowNotification === 'boolean') {
      await setStorageText(storageKeys.NOTIFICATION_ENABLED, isAllowNotification ? '1' : '0')
    }
    dispatch(homeAnswers.settingsLoaded(changes))
  } catch (error) {
    dispatch(homeAnswers.settingsFailed(error))
  }
}

export const enumValuesWorkers = [
  worker(actionCreators.fetchEnumValues, (_action, api) => loadEnumValues(api)),
]

export const settingsWorkers = [
  worker(actionCreators.fetchSettings, (_action, api) => readSettings(api)),
  worker(actionCreators.setSettings, ({ payload }, api) => writeSettings(payload, api)),
]
