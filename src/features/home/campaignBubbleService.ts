import { memberUrl } from '@/core/member/memberUrl'
import { membersHeader } from '@/core/requests/headers'
import { request, type ResponseEnvelope } from '@/core/requests/request'

export type CampaignBubbleEntry = {
  name: string
  image: string
  /** A link of the app, or the address of a page. */
  link: string
  /** "YYYY-MM-DD HH:mm:ss", like the other one. */
  onlineDate?: string | null
  offlineDate?: string | null
}

type BubbleList = { campaignBubbleList?: CampaignBubbleEntry[] | null } | null

export const campaignBubbleService = {
  async fetchCampaignBubble(): Promise<ResponseEnvelope<BubbleList>> {
    const url = memberUrl('campaignbubble/list')
    return request({ method: 'POST', url, headers: membersHeader })
  },
}
