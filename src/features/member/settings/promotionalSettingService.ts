import { memberUrl } from '@/core/member/memberUrl'
import { memberProfileHeader } from '@/core/requests/headers'
import { anything, flag, optional, shape } from '@/core/requests/readers'
import { envelope, request } from '@/core/requests/request'

const consent = optional(shape({ receivePromotion: optional(flag) }))

/** The member's consent to advertising. */
export const promotionalSettingService = {
  /** The answer is missing for members who have never been asked. */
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
