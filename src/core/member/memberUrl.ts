import { urls } from '@/core/requests/urls'
import { store } from '@/core/state'

/** The address of a call to the member service, in the current language. */
export const memberUrl = (path: string, lang: string = store.getState().settings.vipLanguage) =>
  `${urls.membersBaseUrl}/${lang}/${path}`
