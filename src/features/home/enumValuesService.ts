import { membersHeader } from '@/core/headers'
import { request } from '@/core/request'
import { store } from '@/core/state'
import { urls } from '@/core/urls'
import type { EnumValues } from './homeActions'

export const enumValuesService = {
  async fetchEnumValues(): Promise<EnumValues> {
    const { vipLanguage } = store.getState().settings
    const url = `${urls.membersBaseUrl}/${vipLanguage}/enumvalue.json`
    return request({ method: 'POST', url, headers: membersHeader })
  },
}
