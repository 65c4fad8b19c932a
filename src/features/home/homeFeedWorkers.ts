/*
 * Binds each request of the home page to the feed function that answers it. The feed module is
 * imported when a worker runs, not when the workers are created, and all of them share the same
 * options. Most pass the payload on unchanged; the bubbles need none, and the popup advertisements
 * take just the language from it.
 */
import { requestWorker } from '@/core/requestWorker'
import { popupAds } from './commonActions'
import {
  campaignBubbles,
  homeCampaign,
  homeEvents,
  homeOffers,
  homeShops,
  whatsOn,
} from './homeActions'

const loadFeed = async () => (await import('./homeFeed')).homeFeed

/** What comes late for another mall, or in another language, must not take the place of what is asked now. */
const options = { onlyLatest: true }

/**
 * A change of mall is simply a new request with another payload: if mall 5 is asked and then mall
 * 7, the shared options are what keeps a slow answer for 5 from replacing that for 7.
 */
export const homeFeedWorkers = {
  campaignBubble: [
    requestWorker(campaignBubbles, async () => (await loadFeed()).fetchCampaignBubbles(), options),
  ],
  common: [
    requestWorker(
      popupAds,
      async ({ payload }) => (await loadFeed()).fetchPopupAds(payload.vipLanguage),
      options,
    ),
  ],
  homeCampaigns: [
    requestWorker(
      homeCampaign,
      async ({ payload }) => (await loadFeed()).fetchCampaign(payload),
      options,
    ),
  ],
  homeEvents: [
    requestWorker(
      homeEvents,
      async ({ payload }) => (await loadFeed()).fetchEvents(payload),
      options,
    ),
  ],
  homeOffers: [
    requestWorker(
      homeOffers,
      async ({ payload }) => (await loadFeed()).fetchOffers(payload),
      options,
    ),
  ],
  homeShops: [
    requestWorker(
      homeShops,
      async ({ payload }) => (await loadFeed()).fetchShops(payload),
      options,
    ),
  ],
  homeWhatsOn: [
    requestWorker(
      whatsOn,
      async ({ payload }) => (await loadFeed()).fetchWhatsOn(payload),
      options,
    ),
  ],
}
