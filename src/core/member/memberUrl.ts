import { urls } from '@/core/requests/urls'
import { store } from '@/core/state'

export const memberUrl = (path: string, lang: string = store.getState().settings.vipLanguage) =>
  `${urls.membersBaseUrl}/${lang}/${path}`
