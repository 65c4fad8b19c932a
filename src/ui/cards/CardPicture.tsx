import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { BookmarkButton } from '@/ui/display/BookmarkButton'
import { TagLabel, type TagColor } from '@/ui/display/TagLabel'
import { RemotePicture } from '@/ui/pictures/RemotePicture'
import { radii } from '@/ui/theme'

/** What cards with a picture have in common. */
export type PictureInputs = {
  /** The picture's address. */
  picture?: string | null
  /** Says over the picture how many are left, or what else keeps a shopper from having it. */
  tag?: string
  tagColor?: TagColor
  /** The bookmark's button shows where this is given. */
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
  /** What the card is about. */
  title: string
  /** Where the picture is. */
  style: StyleProp<ViewStyle>
  /** How far the button stands from the picture's lower right corner; below 0 it reaches over it. */
  inset: number
}

/**
 * Stands beside the card's own touch area, over its picture: screen readers find no button that lies
 * inside another.
 */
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
