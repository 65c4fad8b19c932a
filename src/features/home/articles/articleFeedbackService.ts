import { memberUrl } from '@/core/member/memberUrl'
import { memberProfileHeader, membersHeader } from '@/core/requests/headers'
import {
  anything,
  list,
  listOrNone,
  number,
  optional,
  or,
  shape,
  text,
  type ValueOf,
} from '@/core/requests/readers'
import { envelope, request } from '@/core/requests/request'
import { requireConnection } from '@/core/requests/requireConnection'
import { getUserLogin } from '@/core/session/session'

const topic = shape({
  topicId: number,
  nameLang1: or(text, ''),
  nameLang2: or(text, ''),
  nameLang3: or(text, ''),
})
/** A subject that articles are about, with its name in English, Traditional and Simplified Chinese. */
export type ArticleTopic = ValueOf<typeof topic>

const preference = shape({ topicList: listOrNone(topic) })

const options = { ignoreStatusCheck: true }

/** The callers show a failure themselves, or ignore it. */
const quietly = { ...options, notShowTimeOutDialog: true }

/** The topics that members like to read about. An expired login must not interrupt a reader. */
export const ArticleFeedbackService = {
  getTopicList() {
    const url = memberUrl('articlefeedback/topicList')
    const record = { method: 'POST', url, headers: membersHeader } as const
    return request(record, envelope(list(topic)), quietly)
  },
  getTopicPreference(loginToken: string) {
    const url = memberUrl('articlefeedback/getTopicPreference')
    const headers = memberProfileHeader(loginToken)
    const record = { method: 'POST', url, headers } as const
    return request(record, envelope(optional(preference)), quietly)
  },
  saveTopicPreference(loginToken: string, topicList: number[]) {
    const url = memberUrl('articlefeedback/saveTopicPreference')
    const headers = memberProfileHeader(loginToken)
    const record = { method: 'POST', url, headers, data: { topicList } } as const
    return request(record, envelope(anything), options)
  },
}

/** Saves a member's choice. Returns whether that has worked. */
export async function saveArticleData(topicIds: number[]): Promise<boolean> {
  if (!(await requireConnection())) return false
  const loginToken = await getUserLogin()
  if (!loginToken) return false
  const saving = ArticleFeedbackService.saveTopicPreference(loginToken, topicIds)
  return saving.then(
    ({ status }) => status === 'S000',
    () => false,
  )
}
