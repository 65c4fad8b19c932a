/*
 * Requests the campaign bubbles and keeps those that are online at the moment of the reply, in the
 * shape the store holds.
 */
import { requestWorker } from '@/core/requestWorker'
import { validDateTime } from '@/core/values/dateWindows'
import { type CampaignBubbleEntry, campaignBubbleService } from './campaignBubbleService'
import { type CampaignBubble, campaignBubbles } from './homeActions'

/** One without an end is not online yet. */
const isOnline = ({ onlineDate, offlineDate }: CampaignBubbleEntry) =>
  Boolean(offlineDate) && validDateTime(new Date(), onlineDate, offlineDate)

/**
 * A missing or empty list gives null, but a list whose entries are all offline gives an empty
 * array, so the two cases stay distinct.
 */
function toCampaignBubbles(entries?: CampaignBubbleEntry[] | null): CampaignBubble[] | null {
  if (!entries?.length) return null
  return entries.filter(isOnline).map(({ name, image, link }) => ({
    name,
    image: { uri: image },
    link,
  }))
}

export const campaignBubbleWorkers = [
  requestWorker(campaignBubbles, () => campaignBubbleService.fetchCampaignBubble(), {
    anyStatus: true,
    read: ({ content }) => toCampaignBubbles(content?.campaignBubbleList),
  }),
]
