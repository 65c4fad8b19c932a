/*
 * Fetches the campaign bubbles and the enumerations for members. Each reply is described by a
 * reader that is passed along with the request, and the exported type is derived from such a
 * reader, so the two cannot drift apart.
 */
import { memberUrl } from '@/core/member/memberUrl'
import { membersHeader } from '@/core/requests/headers'
import { list, named, optional, or, shape, text, type ValueOf } from '@/core/requests/readers'
import { orRefusal, type Patience, request, unasked } from '@/core/requests/request'

const campaignBubble = shape({
  name: text,
  image: or(text, ''),
  /** A link of the app or of a web page. */
  link: text,
  /** "YYYY-MM-DD HH:mm:ss", like the other one. */
  onlineDate: optional(text),
  offlineDate: optional(text),
})
export type CampaignBubbleEntry = ValueOf<typeof campaignBubble>

/**
 * Both levels may be missing, so that a reply without bubbles is a valid one.
 */
const bubbleList = shape({
  content: optional(shape({ campaignBubbleList: optional(list(campaignBubble)) })),
})

const enumValues = orRefusal(named(list(shape({ value: text, name: text }))))

export const homeService = {
  async fetchEnumValues(patience?: Patience) {
    const url = memberUrl('enumvalue.json')
    return request({ method: 'POST', url, headers: membersHeader }, enumValues, patience)
  },
  async fetchCampaignBubble() {
    const url = memberUrl('campaignbubble/list')
    // The page asks for the bubbles by itself, so a failure must not alert the user.
    return request({ method: 'POST', url, headers: membersHeader }, bubbleList, unasked)
  },
}
