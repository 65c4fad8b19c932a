import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { BookmarkButton } from '@/ui/display/BookmarkButton'
import { TagLabel, type TagColor } from '@/ui/display/TagLabel'
import { RemotePicture } from '@/ui/pictures/RemotePicture'
import { radii } from '@/ui/theme'

export type PictureInputs = {
  picture?: string | null
  /** A label over the picture: how many are left, or why it can't be had. */
  tag?: string
  tagColor?: TagColor
  /** The bookmark button shows only with this. */
  isBookmarked?: boolean
  onBookmark?: () => void
  /** For a narrow picture, which the usual button would cover. */
  hasSmallBookmark?: boolean
}

type CardPictureProps = PictureInputs & {
  /** Leaves little room for a tag. */
  isSmall?: boolean
  style?: StyleProp<ViewStyle>
}

export function CardPicture({ picture, tag, tagColor, isSmall = false, style }: CardPictureProps) {
  return (
    <View style={[styles.frame, style]}>
      <RemotePicture uri={picture} style={styles.picture} />
      {Boolean(tag) && (
        <TagLabel
          label={tag!}
          color={tagColor}
          visibleIconTag={false}
          {...(isSmall && { fontSize: 10, style: styles.smallTag })}
        />
      )}
    </View>
  )
}

type CardBookmarkProps = PictureInputs & {
  title: string
  style: StyleProp<ViewStyle>
  /** The distance of the button from the picture's lower right corner; negative if it extends beyond it. */
  inset: number
}

/** Not inside the card's touch area, but over it: screen readers don't find a button inside another one. */
export function CardBookmark({
  title,
  isBookmarked,
  onBookmark,
  hasSmallBookmark = false,
  style,
  inset,
}: CardBookmarkProps) {
  const size = hasSmallBookmark ? 30 : 40
  if (isBookmarked === undefined) return null
  return (
    <View style={[styles.over, style]}>
      <BookmarkButton
        name={title}
        isBookmarked={isBookmarked}
        onPress={onBookmark}
        style={{ width: size, height: size, right: inset, bottom: inset }}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden', borderRadius: radii.picture },
  picture: { width: '100%', height: '100%' },
  smallTag: { top: 10, height: 20, paddingLeft: 6, paddingRight: 8 },
  over: { position: 'absolute', pointerEvents: 'box-none' },
})
