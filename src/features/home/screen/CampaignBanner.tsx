import { StyleSheet, View } from 'react-native'
import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import { trackClick } from '@/core/reports/tracking'
import { useScreenWidth } from '@/core/screen'
import { store, useAppSelector } from '@/core/state'
import { HomeCampaignBanner } from '@/features/home/banners/HomeCampaignBanner'
import type { Offer } from '@/features/offers/mallOffers/offersDBHelper'
import { openOffer } from '@/features/offers/mallOffers/openOffer'
import { commonImages } from '@/ui/images'
import { colors, radii } from '@/ui/theme'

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

/** What the mall promotes, and the place for it until that has come. */
export function CampaignBanner() {
  const width = useScreenWidth()
  const { campaignItems, isLoading } = useAppSelector(state => state.homeCampaigns)
  if (isLoading && campaignItems.length === 0) {
    return <View style={[styles.place, { height: width * 0.7 }]} />
  }
  return <HomeCampaignBanner onItemPress={openCampaignItem} getItemImage={getCampaignItemImage} />
}

const styles = StyleSheet.create({
  place: {
    borderTopLeftRadius: radii.cover,
    borderTopRightRadius: radii.cover,
    backgroundColor: colors.tint,
  },
})
