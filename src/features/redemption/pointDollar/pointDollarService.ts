import { memberUrl } from '@/core/member/memberUrl'
import { membersHeader } from '@/core/requests/headers'
import { request, type ResponseEnvelope } from '@/core/requests/request'

export const pointDollarService = {
  async fetchPointDollarConversionRate(): Promise<ResponseEnvelope<number | null>> {
    // The rate is the same in all languages, and is published in one.
    const url = memberUrl('pointdollar/getconversionrate', 'eng')
    return request({ method: 'POST', url, headers: membersHeader }, { ignoreStatusCheck: true })
  },
}
