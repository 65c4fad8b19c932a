import { memberUrl } from '@/core/member/memberUrl'
import { memberProfileHeader, membersHeader } from '@/core/requests/headers'
import { request, type ResponseEnvelope } from '@/core/requests/request'

/** A subject that articles are about, with its name in English, Traditional and Simplified Chinese. */
export type ArticleTopic = {
  topicId: number
  nameLang1: string
  nameLang2: string
  nameLang3: string
}

const options = { ignoreStatusCheck: true }

/** What members like to read about. An expired login is no reason to send a reader away. */
export const ArticleFeedbackService = {
  /** Whoever asks tells of a failure, or need not. */
  getTopicList(): Promise<ResponseEnvelope<ArticleTopic[] | null>> {
    const url = memberUrl('articlefeedback/topicList')
    const quietly = { ...options, notShowTimeOutDialog: true }
    return request({ method: 'POST', url, headers: membersHeader }, quietly)
  },
  getTopicPreference(
    loginToken: string,
  ): Promise<ResponseEnvelope<{ topicList?: ArticleTopic[] } | null>> {
    const url = memberUrl('articlefeedback/getTopicPreference')
    return request({ method: 'POST', url, headers: memberProfileHeader(loginToken) }, options)
  },
  saveTopicPreference(loginToken: string, topicList: number[]): Promise<ResponseEnvelope> {
    const url = memberUrl('articlefeedback/saveTopicPreference')
    const headers = memberProfileHeader(loginToken)
    return request({ method: 'POST', url, headers, data: { topicList } }, options)
  },
}
