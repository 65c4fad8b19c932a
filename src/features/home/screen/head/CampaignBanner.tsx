import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import { trackClick } from '@/core/reports/tracking'
import { store } from '@/core/state'
import { HomeCampaignBanner } from '@/features/home/cards/HomeCampaignBanner'
import type { Offer } from '@/features/offers/mallOffers/offersDBHelper'
import { openOffer } from '@/features/offers/mallOffers/openOffer'
import { commonImages } from '@/ui/images'

function openCampaignItem(item: Offer) {
  const { details, homeCampaigns } = store.getState()
  const place = homeCampaigns.campaignItems.findIndex(({ id }) => id === item.id)
  trackClick('BANNER_CLICK', {
    'action.event': 'banner_entry',
    mallId: details.selectedMall,
    'content.subSection1': item.id,
    'content.bannerName': getInfoByLanguageObj(item.offer_detail),
    'content.bannerOrder': Math.max(0, place),
    'content.bannerType': item.type ?? '',
  })
  void openOffer(item)
}

function getCampaignItemImage({ homepageBanner }: Offer) {
  const uri = getInfoByLanguageObj(homepageBanner)
  return uri ? { uri } : commonImages.IMG_DEFAULT_IMG
}

export const CampaignBanner = () => (
  <HomeCampaignBanner onItemPress={openCampaignItem} getItemImage={getCampaignItemImage} />
)
