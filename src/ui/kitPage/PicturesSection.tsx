import { useState } from 'react'
import { Image, StyleSheet } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { Button } from '@/ui/display/Button'
import { HorizontalList } from '@/ui/display/HorizontalList'
import { DetailImageSlide } from '@/ui/pictures/DetailImageSlide'
import { DetailPictures } from '@/ui/pictures/DetailPictures'
import { ImageCarousel, ImageCarouselList } from '@/ui/pictures/ImageCarousel'
import { RemotePicture } from '@/ui/pictures/RemotePicture'
import { PictureViewer } from '@/ui/zoom/PictureViewer'
import { KitPiece, KitSection } from './KitSection'
import { samplePicture } from './samplePictures'

const banners = ['harbour-food-week', 'mid-autumn', 'winter-warmers'].map(id => ({ id }))
const rewards = ['macarons-jasmine-tea', 'latte-workshop', 'fig-candle', 'amber-cedar-perfume'].map(
  id => ({ id }),
)

const renderReward = ({ item }: { item: { id: string } }) => (
  <Image source={samplePicture(`rewards/${item.id}.jpg`)} style={styles.picture} />
)

export function PicturesSection() {
  const [isBookmarked, setIsBookmarked] = useState(false)
  const [isViewing, setIsViewing] = useState(false)
  return (
    <KitSection title="Pictures" note="one subject, one ground, one light">
      <KitPiece name="RemotePicture" note="with a default for a missing one" style={styles.row}>
        <RemotePicture uri={samplePicture('rewards/fig-candle.jpg').uri} style={styles.picture} />
        <RemotePicture style={styles.picture} />
      </KitPiece>
      <KitPiece
        name="PictureViewer"
        note="a ZoomView on the full screen: two fingers, or the wheel"
      >
        <Button
          label={i18n.t('txt_dining_show_in_location_map')}
          kind="outline"
          isInRow
          onPress={() => setIsViewing(true)}
        />
        {isViewing && (
          <PictureViewer
            picture={samplePicture('rewards/afternoon-tea.jpg').uri}
            label="Afternoon Tea for Two"
            onClose={() => setIsViewing(false)}
          />
        )}
      </KitPiece>
      <KitPiece name="HorizontalList" note="with dividers" style={styles.fullWidth}>
        <HorizontalList data={rewards} renderItem={renderReward} />
      </KitPiece>
      <KitPiece
        name="ImageCarouselList"
        note="an ImageCarousel of pictures"
        style={styles.fullWidth}
      >
        <ImageCarouselList
          data={banners}
          getItemImage={banner => samplePicture(`offers/${banner.id}.jpg`)}
          paginationStyle={styles.dots}
        />
      </KitPiece>
      <KitPiece name="ImageCarousel" note="with ends, and dots below" style={styles.fullWidth}>
        <ImageCarousel
          data={banners}
          loops={false}
          hasDotsBelow
          renderItem={({ item }) => (
            <DetailImageSlide image={samplePicture(`offers/${item.id}.jpg`)} hideBookmark />
          )}
        />
      </KitPiece>
      <KitPiece
        name="DetailPictures"
        note="at the head of a page; each opens in the PictureViewer"
        style={styles.fullWidth}
      >
        <DetailPictures
          pictures={banners.map(({ id }) => samplePicture(`offers/${id}.jpg`).uri)}
          label="Harbour Food Week"
          isBookmarked={isBookmarked}
          onBookmarkPress={() => setIsBookmarked(!isBookmarked)}
        />
      </KitPiece>
      <KitPiece
        name="DetailImageSlide"
        note="an AutoHeightImage with DetailTag and BookmarkButton"
        style={styles.fullWidth}
      >
        <DetailImageSlide
          image={samplePicture('rewards/afternoon-tea.jpg')}
          tag={i18n.t('txt_left', { value: 12 })}
          isBookmarked={isBookmarked}
          onBookmarkPress={() => setIsBookmarked(!isBookmarked)}
        />
      </KitPiece>
    </KitSection>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  picture: { width: 120, height: 120, borderRadius: 16 },
  fullWidth: { marginHorizontal: -16 },
  dots: { bottom: 16 },
})
