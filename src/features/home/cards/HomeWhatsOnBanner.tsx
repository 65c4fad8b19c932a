/*
 * Shows up to eight promoted banners as a carousel that moves by itself while the page is in
 * front. The banners come from the store, and a placeholder of the same size stands in until the
 * feed has been asked for and has answered. A press is reported to three places, click tracking,
 * Firebase and the server log, and opens the campaign in between.
 */
import { useIsFocused } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import { FirebaseService, logEventCodes, logService } from '@/core/reports/analytics'
import { trackClick } from '@/core/reports/tracking'
import { getVisitParts } from '@/core/reports/visitTracking'
import { useScreenWidth } from '@/core/screen'
import { getMemberId } from '@/core/session/session'
import { store, useAppSelector } from '@/core/state'
import { useLastLoaded } from '@/core/useLastLoaded'
import { useIsFeedAsked } from '@/features/home/feed/useFeedList'
import type { CampaignBanner } from '@/features/offers/banners/campaignBannerDBHelper'
import { openCampaignBanner } from '@/features/offers/banners/openCampaignBanner'
import { device } from '@/platform/device'
import { Touchable } from '@/ui/display/Touchable'
import { ImageCarousel, type Slide } from '@/ui/pictures/ImageCarousel'
import { RemotePicture } from '@/ui/pictures/RemotePicture'
import { usePieces } from '@/ui/pieces'
import { cardShadow, colors, radii } from '@/ui/theme'

const SHOWN_BANNERS = 8

/** The server log also needs the device's id. */
async function logClick({ id, title }: CampaignBanner) {
  // A device id that can't be read becomes an empty text, so the click is logged all the same.
  const deviceId = await device.uniqueId().catch(() => '')
  logService.log(logEventCodes.HOME_BANNER_CLICK, getMemberId(), deviceId, id, title)
}

/**
 * The place is the position in the carousel and goes to the click tracking; Firebase gets the
 * banner's own displayOrder instead.
 */
function open(banner: CampaignBanner, place: number) {
  const { id, title, type, displayOrder } = banner
  trackClick('BANNER_CLICK', {
    'action.event': 'banner_entry',
    mallId: store.getState().details.selectedMall,
    'content.subSection1': id,
    'content.bannerName': title,
    'content.bannerOrder': place,
    'content.bannerType': type,
  })
  openCampaignBanner(banner, 'WhatsOnDetail')
  FirebaseService.logEvent(
    'HOME_BANNER_CLICK',
    [...getVisitParts(), id, displayOrder, type].join('_'),
  )
  // Not awaited, as looking up the device's id must not hold up the press.
  void logClick(banner)
}

export function HomeWhatsOnBanner() {
  const screenWidth = useScreenWidth()
  const width = screenWidth * 0.9
  const isInFront = useIsFocused()
  const { homeWhatsOnItems, isLoading, hasFailed } = useAppSelector(state => state.homeWhatsOn)
  // The flag marks times when the store's list may not be a loaded one, during a load or after a
  // failure.
  const banners = useLastLoaded(homeWhatsOnItems, isLoading || hasFailed).slice(0, SHOWN_BANNERS)
  const size = { width, height: width / 1.5 }
  const [slides, renderSlide] = usePieces(banners, ({ item, index }: Slide<CampaignBanner>) => (
    <View style={styles.slide}>
      <Touchable
        label={item.title}
        onPress={() => open(item, index)}
        heldStyle={null}
        style={styles.frame}
      >
        <RemotePicture uri={item.thumbnail} style={[styles.picture, size]} />
      </Touchable>
    </View>
  ))
  const isAsked = useIsFeedAsked()
  // Without banners, the space is kept while they load or before they are asked for. Afterwards
  // this is false, and the gap closes.
  if (banners.length === 0) return (isLoading || !isAsked) && <View style={[styles.place, size]} />
  // The left padding lines the dots up with the picture: on a screen 400 wide it is (400 - 360) /
  // 2 = 20.
  return (
    <ImageCarousel
      data={slides}
      autoplay={isInFront}
      hasDotsBelow
      paginationStyle={[styles.dots, { paddingLeft: (screenWidth - width) / 2 }]}
      renderItem={renderSlide}
    />
  )
}

/** Space for the shadows of the slides, which the strip would cut off. */
const SHADOW = 24

/**
 * The dots take back with a negative margin the 24 that each slide adds for its shadow. They then
 * lie over the slides' lower edge, so they let touches through.
 */
const styles = StyleSheet.create({
  slide: { alignItems: 'center', paddingBottom: SHADOW },
  frame: { borderRadius: radii.card, boxShadow: cardShadow },
  picture: { borderRadius: radii.card },
  // The size of the pictures with their dots, kept free until they are loaded.
  place: {
    alignSelf: 'center',
    marginBottom: 30,
    borderRadius: radii.card,
    backgroundColor: colors.tint,
  },
  dots: { justifyContent: 'flex-start', marginTop: -SHADOW, pointerEvents: 'none' },
})
