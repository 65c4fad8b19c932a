/*
 * Shows the first five offers of the home campaigns as a carousel with rounded upper corners. The
 * list and its failure come from the store through the feed hook, while the owner supplies the
 * pictures and handles a press. Until there is a list, a plain block of the same size keeps the
 * place.
 */
import { useIsFocused } from '@react-navigation/native'
import { StyleSheet, View, type ImageSourcePropType } from 'react-native'
import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import { useScreenWidth } from '@/core/screen'
import { useAppSelector } from '@/core/state'
import { useFeedList } from '@/features/home/feed/useFeedList'
import type { Offer } from '@/features/offers/mallOffers/offersDBHelper'
import { ImageCarouselList } from '@/ui/pictures/ImageCarousel'
import { colors, radii } from '@/ui/theme'

const SHOWN_OFFERS = 5

type HomeCampaignBannerProps = {
  onItemPress: (item: Offer) => void
  getItemImage: (item: Offer) => ImageSourcePropType
}

export function HomeCampaignBanner({ onItemPress, getItemImage }: HomeCampaignBannerProps) {
  // Shared by the slides and the placeholder, so the page does not jump when the offers arrive. A
  // screen 400 wide gives a height of 280.
  const slideStyle = [styles.slide, { height: useScreenWidth() * 0.7 }]
  const isInFront = useIsFocused()
  const slice = useAppSelector(state => state.homeCampaigns)
  const { items, hasFailed } = useFeedList(slice.campaignItems, slice)
  // After a failure this is false, which renders nothing and gives the space back.
  if (!items) return !hasFailed && <View style={slideStyle} />
  if (items.length === 0) return null
  return (
    <ImageCarouselList
      data={items.slice(0, SHOWN_OFFERS)}
      autoplay={isInFront}
      onItemPress={onItemPress}
      getItemImage={getItemImage}
      getItemLabel={offer => getInfoByLanguageObj(offer.offer_title)}
      imageContainerStyle={slideStyle}
      paginationStyle={styles.dots}
    />
  )
}

const styles = StyleSheet.create({
  slide: {
    overflow: 'hidden',
    borderTopLeftRadius: radii.cover,
    borderTopRightRadius: radii.cover,
    backgroundColor: colors.tint,
  },
  // On a dark veil over the lower part of the pictures.
  dots: {
    bottom: 0,
    height: 80,
    alignItems: 'flex-end',
    paddingBottom: 15,
    boxShadow: 'inset 0 -72px 40px -48px rgba(45, 41, 38, 0.7)',
  },
})
