import { memberUrl } from '@/core/member/memberUrl'
import { memberProfileHeader, membersHeader } from '@/core/requests/headers'
import { request, type ResponseEnvelope } from '@/core/requests/request'
import { getUserLogin } from '@/core/session/session'

/** A subject that articles are about, with its name in English, Traditional and Simplified Chinese. */
export type ArticleTopic = {
  topicId: number
  nameLang1: string
  nameLang2: string
  nameLang3: string
}

const options = { ignoreStatusCheck: true }

/** Whoever asks tells of a failure, or need not. */
const quietly = { ...options, notShowTimeOutDialog: true }

/** What members like to read about. An expired login is no reason to send a reader away. */
export const ArticleFeedbackService = {
  getTopicList(): Promise<ResponseEnvelope<ArticleTopic[] | null>> {
    const url = memberUrl('articlefeedback/topicList')
    return request({ method: 'POST', url, headers: membersHeader }, quietly)
  },
  getTopicPreference(
    loginToken: string,
  ): Promise<ResponseEnvelope<{ topicList?: ArticleTopic[] } | null>> {
    const url = memberUrl('articlefeedback/getTopicPreference')
    return request({ method: 'POST', url, headers: memberProfileHeader(loginToken) }, quietly)
  },
  saveTopicPreference(loginToken: string, topicList: number[]): Promise<ResponseEnvelope> {
    const url = memberUrl('articlefeedback/saveTopicPreference')
    const headers = memberProfileHeader(loginToken)
    return request({ method: 'POST', url, headers, data: { topicList } }, options)
  },
}

/** Keeps a member's choice. Answers whether that has worked. */
export async function saveArticleData(topicIds: number[]): Promise<boolean> {
  const loginToken = await getUserLogin()
  if (!loginToken) return false
  const saving = ArticleFeedbackService.saveTopicPreference(loginToken, topicIds)
  return saving.then(
    ({ status }) => status === 'S000',
    () => false,
  )
}
