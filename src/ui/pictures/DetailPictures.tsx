import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BookmarkButton } from '@/ui/display/BookmarkButton'
import { Touchable } from '@/ui/display/Touchable'
import { colors } from '@/ui/theme'
import { PictureViewer } from '@/ui/zoom/PictureViewer'
import { DetailImageSlide } from './DetailImageSlide'
import { ImageCarousel } from './ImageCarousel'

type DetailPicturesProps = {
  /** The addresses. Without any, the bookmark stands alone. */
  pictures: readonly string[]
  /** What a screen reader calls them. */
  label: string
  tag?: string
  isBookmarked: boolean
  onBookmarkPress: () => void
}

/** At the head of a detail page: pictures to swipe, each of which opens on the whole screen to be zoomed. */
export function DetailPictures({
  pictures,
  label,
  tag,
  isBookmarked,
  onBookmarkPress,
}: DetailPicturesProps) {
  const [openPicture, setOpenPicture] = useState<string>()
  return (
    <View style={styles.frame}>
      {pictures.length > 0 && (
        <ImageCarousel
          data={pictures}
          loops={false}
          autoplay={false}
          style={styles.carousel}
          paginationStyle={styles.dots}
          renderItem={({ item, index }) => (
            <Touchable
              label={`${label} ${index + 1} / ${pictures.length}`}
              onPress={() => setOpenPicture(item)}
              heldStyle={null}
            >
              <DetailImageSlide image={{ uri: item }} tag={tag} hideBookmark />
            </Touchable>
          )}
        />
      )}
      <BookmarkButton
        isBookmarked={isBookmarked}
        onPress={onBookmarkPress}
        style={styles.bookmark}
      />
      {openPicture !== undefined && (
        <PictureViewer
          picture={openPicture}
          label={label}
          onClose={() => setOpenPicture(undefined)}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { minHeight: 60 },
  // Seen where a picture is not as high as the others.
  carousel: { backgroundColor: colors.tint },
  dots: { bottom: 16 },
  bookmark: { right: 16, bottom: 12, width: 44, height: 44 },
})
