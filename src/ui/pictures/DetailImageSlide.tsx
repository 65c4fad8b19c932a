import { StyleSheet } from 'react-native'
import { BookmarkButton } from '@/ui/display/BookmarkButton'
import { DetailTag } from '@/ui/display/TagLabel'
import { AutoHeightImage } from './AutoHeightImage'

type DetailImageSlideProps = {
  image: { uri?: string }
  tag?: string
  redTag?: boolean
  isBookmarked?: boolean
  onBookmarkPress?: () => void
  hideBookmark?: boolean
}

export function DetailImageSlide({
  image,
  tag,
  redTag = false,
  isBookmarked = false,
  onBookmarkPress,
  hideBookmark = false,
}: DetailImageSlideProps) {
  return (
    <AutoHeightImage imagePath={image.uri}>
      {Boolean(tag) && (
        <DetailTag label={tag!} color={redTag ? 'red' : 'gold'} style={styles.tag} />
      )}
      {!hideBookmark && (
        <BookmarkButton
          isBookmarked={isBookmarked}
          onPress={onBookmarkPress}
          style={styles.bookmark}
        />
      )}
    </AutoHeightImage>
  )
}

const styles = StyleSheet.create({
  tag: { top: 30 },
  bookmark: { right: 15, bottom: 15, width: 44, height: 44 },
})
