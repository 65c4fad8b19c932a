/*
 * Ties the home page's request actions to the functions that fetch their content. Each worker is
 * made by one helper, which imports the feed module only when a request arrives and then hands the
 * feed, the action and the worker's api to a small callback.
 */
import type { UnknownAction } from '@reduxjs/toolkit'
import { type AskApi, type RequestFamily, requestWorker } from '@/core/requestWorker'
import * as actions from '@/features/home/homeActions'
import { popupAds } from '@/features/settings/commonActions'
import type { homeFeed } from './homeFeed'

function feedWorker<Request extends UnknownAction, Result>(
  family: RequestFamily<Request, Result>,
  ask: (feed: typeof homeFeed, request: Request, api: AskApi) => Promise<Result>,
) {
  // The import is awaited within the worker's own promise, so a module that cannot be loaded
  // rejects just as a failed fetch does.
  const loadAndAsk = async (request: Request, api: AskApi) =>
    ask((await import('./homeFeed')).homeFeed, request, api)
  return requestWorker('question', family, loadAndAsk)
}

/**
 * The shops alone use the api: fetchShops gets a callback that can show a list as loaded while its
 * own promise is still pending.
 */
export const homeFeedWorkers = {
  campaignBubble: [feedWorker(actions.campaignBubbles, feed => feed.fetchCampaignBubbles())],
  common: [feedWorker(popupAds, (feed, { payload }) => feed.fetchPopupAds(payload.vipLanguage))],
  homeCampaigns: [
    feedWorker(actions.homeCampaign, (feed, { payload }) => feed.fetchCampaign(payload)),
  ],
  homeEvents: [feedWorker(actions.homeEvents, (feed, { payload }) => feed.fetchEvents(payload))],
  homeOffers: [feedWorker(actions.homeOffers, (feed, { payload }) => feed.fetchOffers(payload))],
  homeShops: [
    feedWorker(actions.homeShops, (feed, { payload }, { show }) =>
      feed.fetchShops(payload, shops => show(actions.homeShops.loaded(shops))),
    ),
  ],
  homeWhatsOn: [feedWorker(actions.whatsOn, (feed, { payload }) => feed.fetchWhatsOn(payload))],
}
