import { memberUrl } from '@/core/member/memberUrl'
import { memberProfileHeader } from '@/core/requests/headers'
import { anything, flag, optional, shape } from '@/core/requests/readers'
import { envelope, request } from '@/core/requests/request'

const consent = optional(shape({ receivePromotion: optional(flag) }))

/** What the member has agreed to be sent. */
export const promotionalSettingService = {
  /** A member who has never been asked has no answer there. */
  fetchPromotionalSetting(loginToken: string) {
    const headers = memberProfileHeader(loginToken)
    const url = memberUrl('mission/getMission')
    return request({ method: 'POST', url, headers }, envelope(consent))
  },
  setPromotionalSetting(loginToken: string, receivePromotion: boolean) {
    const headers = memberProfileHeader(loginToken)
    const url = memberUrl('mission/updateMission')
    const data = { receivePromotion }
    return request({ method: 'POST', url, headers, data }, envelope(anything))
  },
}
