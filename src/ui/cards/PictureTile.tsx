import type { ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { AppText } from '@/ui/display/AppText'
import { cardShadow, colors, radii } from '@/ui/theme'
import { CardBody } from './CardBody'
import { CardBookmark, CardPicture, type PictureInputs } from './CardPicture'

type PictureTileProps = PictureInputs & {
  /** The picture's width divided by its height. */
  ratio?: number
  title: string
  /** The highest number of lines. */
  titleLines?: number
  /** Above the title, such as a PlaceLine. */
  above?: ReactNode
  /** Below the title: a Price, and notes on dates. */
  children?: ReactNode
  /** On a white card of its own, as on the home page. */
  isOnSheet?: boolean
  onPress?: () => void
  style?: StyleProp<ViewStyle>
}

/** A vertical card with the picture on top, for lists with two columns. */
export function PictureTile({
  ratio = 1,
  title,
  titleLines = 3,
  above,
  children,
  isOnSheet = false,
  onPress,
  style,
  ...pictureInputs
}: PictureTileProps) {
  return (
    <View style={style}>
      <CardBody onPress={onPress} style={[styles.tile, isOnSheet && styles.sheet]}>
        <CardPicture {...pictureInputs} style={{ aspectRatio: ratio }} />
        <View style={[styles.texts, isOnSheet && styles.sheetTexts]}>
          {above}
          <AppText look="rowTitle" numberOfLines={titleLines}>
            {title}
          </AppText>
          {children}
        </View>
      </CardBody>
      <CardBookmark
        {...pictureInputs}
        title={title}
        inset={4}
        style={[styles.overPicture, { aspectRatio: ratio }]}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  tile: { borderRadius: radii.picture },
  texts: { gap: 3, paddingTop: 9, paddingHorizontal: 4 },
  overPicture: { top: 0, left: 0, right: 0 },
  sheet: {
    flexGrow: 1,
    padding: 5,
    borderRadius: radii.card,
    backgroundColor: colors.surface,
    boxShadow: cardShadow,
  },
  sheetTexts: { flexGrow: 1, paddingHorizontal: 12, paddingBottom: 12 },
})
