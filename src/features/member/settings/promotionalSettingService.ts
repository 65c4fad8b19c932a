import { memberUrl } from '@/core/member/memberUrl'
import { memberProfileHeader } from '@/core/requests/headers'
import { request, type ResponseEnvelope } from '@/core/requests/request'

/** What the member has agreed to be sent. */
export const promotionalSettingService = {
  /** A member who has never been asked has no answer there. */
  fetchPromotionalSetting(
    loginToken: string,
  ): Promise<ResponseEnvelope<{ receivePromotion?: boolean } | null>> {
    const headers = memberProfileHeader(loginToken)
    return request({ method: 'POST', url: memberUrl('mission/getMission'), headers })
  },
  setPromotionalSetting(loginToken: string, receivePromotion: boolean): Promise<ResponseEnvelope> {
    const headers = memberProfileHeader(loginToken)
    const url = memberUrl('mission/updateMission')
    return request({ method: 'POST', url, headers, data: { receivePromotion } })
  },
}
