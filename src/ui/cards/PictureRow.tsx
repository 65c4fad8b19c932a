import type { ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { AppText } from '@/ui/display/AppText'
import { colors } from '@/ui/theme'
import { CardBody } from './CardBody'
import { CardBookmark, CardPicture, type PictureInputs } from './CardPicture'

type PictureRowProps = PictureInputs & {
  /** The width and height of the picture; 80 for logos of shops. */
  size?: number
  title: string
  /** Above the title, such as a date. */
  above?: ReactNode
  /** Below the title: a PlaceLine, a Price, notes. */
  children?: ReactNode
  /** Below the picture: what was paid. */
  caption?: string
  /** At the right end: an icon or a state. A button must stand beside the row, not in it. */
  end?: ReactNode
  onPress?: () => void
  style?: StyleProp<ViewStyle>
}

/** A row of a list, from edge to edge, with the picture at the left of the texts. */
export function PictureRow({
  size = 96,
  title,
  above,
  children,
  caption,
  end,
  onPress,
  style,
  ...pictureInputs
}: PictureRowProps) {
  const isSmall = size < 80
  const pictureSize = { width: size, height: size }
  return (
    <View style={style}>
      <CardBody onPress={onPress} style={styles.row}>
        <View style={{ width: size }}>
          <CardPicture {...pictureInputs} isSmall={isSmall} style={pictureSize} />
          {Boolean(caption) && (
            <AppText look="body" weight="bold" style={styles.caption}>
              {caption}
            </AppText>
          )}
        </View>
        <View style={[styles.texts, size <= 80 && [styles.centred, { minHeight: size }]]}>
          {above}
          <AppText look="rowTitle" numberOfLines={3}>
            {title}
          </AppText>
          {children}
        </View>
        {end}
      </CardBody>
      <CardBookmark
        {...pictureInputs}
        title={title}
        inset={-12}
        style={[styles.overPicture, pictureSize]}
      />
    </View>
  )
}

const PADDING = 16

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 16, padding: PADDING },
  overPicture: { top: PADDING, left: PADDING },
  texts: { flex: 1, gap: 3 },
  // Centred on the picture, as the row itself may be taller.
  centred: { alignSelf: 'flex-start', justifyContent: 'center' },
  caption: { marginTop: 8, textAlign: 'center', color: colors.goldText },
})
