import { urls } from '@/core/requests/urls'
import { store } from '@/core/state'

/** The address of a call to the member service, in the language that the interface has now. */
export const memberUrl = (path: string, lang: string = store.getState().settings.vipLanguage) =>
  `${urls.membersBaseUrl}/${lang}/${path}`
