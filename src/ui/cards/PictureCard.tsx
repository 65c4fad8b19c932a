import type { ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { AppText } from '@/ui/display/AppText'
import { RemotePicture } from '@/ui/pictures/RemotePicture'
import { cardShadow, colors, radii } from '@/ui/theme'
import { CardBody } from './CardBody'

type PictureCardProps = {
  picture?: string | null
  title: string
  /** The highest number of lines. */
  titleLines?: number
  /** At the bottom: a PlaceLine or a Price. */
  children?: ReactNode
  /** With a frame instead of a shadow, for a strip under something else. */
  isSmall?: boolean
  onPress?: () => void
  style?: StyleProp<ViewStyle>
}

/** The width of a card with `isSmall`. */
export const SMALL_CARD_WIDTH = 244

/** A horizontal card on white: an offer, a shop, a reward. */
export function PictureCard({
  picture,
  title,
  titleLines = 3,
  children,
  isSmall = false,
  onPress,
  style,
}: PictureCardProps) {
  return (
    <CardBody onPress={onPress} style={[isSmall ? styles.smallCard : styles.card, style]}>
      <RemotePicture uri={picture} style={isSmall ? styles.smallPicture : styles.picture} />
      <View style={isSmall ? styles.smallTexts : styles.texts}>
        <AppText
          look={isSmall ? 'body' : 'rowTitle'}
          numberOfLines={titleLines}
          style={styles.title}
        >
          {title}
        </AppText>
        {children}
      </View>
    </CardBody>
  )
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: 16,
    padding: 4,
    paddingRight: 16,
    borderRadius: radii.card,
    backgroundColor: colors.surface,
    boxShadow: cardShadow,
  },
  picture: { width: 117, height: 117, borderRadius: radii.picture },
  texts: { flex: 1, justifyContent: 'space-between', gap: 8, paddingVertical: 12 },
  smallCard: {
    width: SMALL_CARD_WIDTH,
    minHeight: 88,
    flexDirection: 'row',
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: colors.line,
    borderRadius: radii.field,
    backgroundColor: colors.surface,
  },
  smallPicture: { width: 87, height: '100%' },
  smallTexts: { flex: 1, justifyContent: 'space-between', gap: 4, padding: 6, paddingLeft: 12 },
  title: { color: colors.ink },
})
