import { memberUrl } from '@/core/member/memberUrl'
import { membersHeader } from '@/core/requests/headers'
import { request } from '@/core/requests/request'
import type { EnumValues } from './homeActions'

export const enumValuesService = {
  async fetchEnumValues(): Promise<EnumValues> {
    return request({ method: 'POST', url: memberUrl('enumvalue.json'), headers: membersHeader })
  },
}
