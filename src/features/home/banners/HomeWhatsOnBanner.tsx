/*
 * Shows the first eight promoted banners of the store in a carousel, each as a picture that opens
 * its campaign when pressed. It only reads the store and starts no request itself, so it stays
 * empty until something else has filled the list.
 */
import { StyleSheet } from 'react-native'
import { useScreenWidth } from '@/core/screen'
import { useAppSelector } from '@/core/state'
import { openCampaignBanner } from '@/features/offers/banners/openCampaignBanner'
import { Touchable } from '@/ui/display/Touchable'
import { ImageCarousel } from '@/ui/pictures/ImageCarousel'
import { RemotePicture } from '@/ui/pictures/RemotePicture'
import { radii } from '@/ui/theme'

const SHOWN_BANNERS = 8

/** What the programme promotes, at the head of the home page of all malls. */
export function HomeWhatsOnBanner() {
  // On a screen 400 wide, the picture is 360 wide and, at a ratio of 1.5, 240 high.
  const width = useScreenWidth() * 0.9
  const banners = useAppSelector(state => state.homeWhatsOn.homeWhatsOnItems)
  if (banners.length === 0) return null
  return (
    <ImageCarousel
      data={banners.slice(0, SHOWN_BANNERS)}
      hasDotsBelow
      renderItem={({ item }) => (
        <Touchable
          label={item.title}
          onPress={() => openCampaignBanner(item, 'WhatsOnDetail')}
          heldStyle={null}
          style={styles.slide}
        >
          <RemotePicture
            uri={item.thumbnail}
            style={[styles.picture, { width, height: width / 1.5 }]}
          />
        </Touchable>
      )}
    />
  )
}

const styles = StyleSheet.create({
  slide: { alignItems: 'center' },
  picture: { borderRadius: radii.card },
})
