import { i18n } from '@/core/language/i18n'
import { getLongLanguageCode, type LanguageCode } from '@/core/language/languageCodes'
import { NotificationService, pushDevice } from '@/core/push/notificationService'
import { getUserLogin } from '@/core/session/session'
import { setStoredLanguage } from '@/core/settings/storage'
import { store } from '@/core/state'
import { actionCreators as homeActions } from '@/features/home/homeActions'
import { actionCreators as inboxActions } from '@/features/inbox/inboxActions'

export async function changeLanguage(language: LanguageCode) {
  await setStoredLanguage(language)
  i18n.locale = language
  store.dispatch(homeActions.setSettings({ language }))
  store.dispatch(homeActions.fetchEnumValues())
  await registerForPushNotificationAgain(language)
}

/** The push back end sends messages in the language in which the device was registered. */
async function registerForPushNotificationAgain(language: LanguageCode) {
  const { registerForGeneralPushNotification, registerForVipPushNotification } = inboxActions
  const vipLanguage = getLongLanguageCode(language)
  const { isAllowNotification } = store.getState().settings
  if (isAllowNotification && (await NotificationService.hasPermission())) {
    store.dispatch(registerForGeneralPushNotification(true, vipLanguage, pushDevice))
  }
  const loginToken = await getUserLogin()
  if (loginToken) store.dispatch(registerForVipPushNotification(vipLanguage, loginToken))
}
