import { membersHeader } from '@/core/headers'
import { memberUrl } from '@/core/memberUrl'
import { request } from '@/core/request'
import type { EnumValues } from './homeActions'

export const enumValuesService = {
  async fetchEnumValues(): Promise<EnumValues> {
    return request({ method: 'POST', url: memberUrl('enumvalue.json'), headers: membersHeader })
  },
}
