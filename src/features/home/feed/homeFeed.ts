import { createOffers } from '@/core/database/offers'
import type { LongLanguageCode } from '@/core/language/languageCodes'
import { validDateTime } from '@/core/values/dateWindows'
import { homeEventsService } from '@/features/events/records/homeEventsService'
import type { CampaignBubble } from '@/features/home/homeActions'
import { ShopsDBHelper } from '@/features/malls/records/shopsDBHelper'
import { campaignBannerDBHelper } from '@/features/offers/banners/campaignBannerDBHelper'
import { offersDBHelper } from '@/features/offers/mallOffers/offersDBHelper'
import { type PopupAd, popupAdsService } from '@/features/settings/popupAdsService'
import { type CampaignBubbleEntry, homeService } from './homeService'

/** An entry without an end date is not published yet. */
const isOnline = ({ onlineDate, offlineDate }: CampaignBubbleEntry) =>
  Boolean(offlineDate) && validDateTime(new Date(), onlineDate, offlineDate)

/** The sources of the home page. Loaded later, to keep the app's start small. */
export const homeFeed = {
  async fetchCampaignBubbles(): Promise<CampaignBubble[] | null> {
    const { content } = await homeService.fetchCampaignBubble()
    const entries = content?.campaignBubbleList
    if (!entries?.length) return null
    return entries.filter(isOnline).map(({ name, image, link }) => ({
      name,
      image: { uri: image },
      link,
    }))
  },

  /** The current advertisements, in the operators' order. */
  async fetchPopupAds(vipLanguage: LongLanguageCode): Promise<PopupAd[]> {
    const { content } = await popupAdsService.fetchPopupAds(vipLanguage)
    const now = new Date()
    return content.popUpAdsList
      .filter(({ status }) => status === 'A')
      .filter(({ onlineDate, offlineDate }) => validDateTime(now, onlineDate, offlineDate))
      .sort((one, other) => one.displayOrder - other.displayOrder)
  },

  fetchOffers: async (mallIds: readonly number[]) =>
    createOffers(await offersDBHelper.fetchHomeOffers(mallIds)),

  async fetchCampaign(mallId: number) {
    await offersDBHelper.fetchHomeCampaignOffers(mallId)
    return offersDBHelper.fetchHomeCampaignOffersFromDB(mallId)
  },

  fetchShops: ShopsDBHelper.fetchHomeShops,
  fetchEvents: (mallIds: readonly number[]) => homeEventsService.fetchEvents(mallIds),
  fetchWhatsOn: (vipLanguage: LongLanguageCode) =>
    campaignBannerDBHelper.fetchHomeWhatsOn(vipLanguage),
}
