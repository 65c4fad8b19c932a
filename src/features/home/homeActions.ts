import { createAction } from '@reduxjs/toolkit'
import type { Mall, Shop } from '@/core/database/records'
import type { LongLanguageCode } from '@/core/language/languageCodes'
import type { MallEvent, PremiumEvent } from '@/features/events/records/eventRecords'
import { actionCreators as mallActions } from '@/features/malls/selection/mallSelectionActions'
import type { CampaignBanner } from '@/features/offers/banners/campaignBannerDBHelper'
import type { ShownOffer } from '@/features/offers/mallOffers/offerActions'
import type { Offer } from '@/features/offers/mallOffers/offersDBHelper'
import { pointDollarRate } from '@/features/redemption/pointDollar/pointDollarActions'
import { changedSettings, enumValues, storedSettings } from '@/features/settings/settingsActions'

/** A promotion of the programme, shown as a small round picture. */
export type CampaignBubble = { name: string; image: { uri: string }; link: string }

/** Null if the service has none. */
export const campaignBubbles = {
  request: createAction('FETCH_CAMPAIGNBUBBLE'),
  loaded: createAction<CampaignBubble[] | null>('FETCH_CAMPAIGNBUBBLE_SUCCESS'),
  failed: createAction<unknown>('FETCH_CAMPAIGNBUBBLE_ERROR'),
}

/** Takes the ids of one or several malls, like the shops and the events. */
export const homeOffers = {
  request: createAction<readonly number[]>('FETCH_HOME_OFFERS'),
  loaded: createAction<ShownOffer[]>('FETCH_HOME_OFFERS_SUCCESS'),
  failed: createAction<unknown>('FETCH_HOME_OFFERS_ERROR'),
}

export const homeShops = {
  request: createAction<readonly number[]>('FETCH_HOME_SHOPS'),
  loaded: createAction<Shop[]>('FETCH_HOME_SHOPS_SUCCESS'),
  failed: createAction<unknown>('FETCH_HOME_SHOPS_ERROR'),
}

export const homeEvents = {
  request: createAction<readonly number[]>('FETCH_HOME_EVENTS'),
  loaded: createAction<(MallEvent | PremiumEvent)[]>('FETCH_HOME_EVENTS_SUCCESS'),
  failed: createAction<unknown>('FETCH_HOME_EVENTS_ERROR'),
}

/** The offers at the top of a mall's home page. */
export const homeCampaign = {
  request: createAction<number>('FETCH_HOME_CAMPAIGN'),
  loaded: createAction<Offer[]>('FETCH_HOME_CAMPAIGN_SUCCESS'),
  failed: createAction<unknown>('FETCH_HOME_CAMPAIGN_ERROR'),
}

/** The banners at the top of the home page for all malls. */
export const whatsOn = {
  request: createAction<LongLanguageCode>('FETCH_WHATSON_REQUEST'),
  loaded: createAction<CampaignBanner[]>('FETCH_WHATSON_SUCCESS'),
  failed: createAction<unknown>('FETCH_WHATSON_ERROR'),
}

export const mallInfo = {
  /** Takes a mall's id, or the error if none was found. */
  request: createAction<unknown>('FETCH_MALL_INFO'),
  loaded: createAction<Mall | null>('FETCH_MALL_INFO_SUCCESS'),
  failed: createAction<unknown>('FETCH_MALL_INFO_ERROR'),
}

/** Whether the user has seen the introduction to the programme; null on a new phone. */
export const vipIntroStatus = {
  request: createAction('INITAL_CHECK_VIP_INTRO'),
  loaded: createAction<boolean | null>('FETCH_VIP_INTRO_STATUS_SUCCESS'),
  failed: createAction<unknown>('FETCH_VIP_INTRO_STATUS_ERROR'),
}

export const actionCreators = {
  /** Restores the last selected mall, here and in the choice of malls. */
  doInitialCheck: mallActions.doInitialCheck,
  doInitialCheckVIPIntro: vipIntroStatus.request,
  updateVIPIntroStatus: createAction<boolean>('UPDATE_VIP_INTRO_STATUS'),
  fetchMallInfo: mallInfo.request,
  fetchEnumValues: enumValues.request,
  fetchSettings: storedSettings.request,
  setSettings: changedSettings.request,
  fetchCampaignBubble: campaignBubbles.request,
  fetchHomeOffers: homeOffers.request,
  fetchHomeShops: homeShops.request,
  fetchHomeEvents: homeEvents.request,
  fetchHomeCampaign: homeCampaign.request,
  fetchWhatsOn: whatsOn.request,
  fetchPointDollarConversionRate: pointDollarRate.request,
}
