import type { ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { AppText } from '@/ui/display/AppText'
import { colors } from '@/ui/theme'
import { CardBody } from './CardBody'
import { CardBookmark, CardPicture, type PictureInputs } from './CardPicture'

type PictureRowProps = PictureInputs & {
  /** The picture's side; shops' logos are 80. */
  size?: number
  title: string
  /** Over the title, such as a date. */
  above?: ReactNode
  /** Under it: a PlaceLine, a Price, notes. */
  children?: ReactNode
  /** Under the picture: what was paid. */
  caption?: string
  /** At the right end: a sign, or a state. A button of its own stands beside the row, not in it. */
  end?: ReactNode
  onPress?: () => void
  style?: StyleProp<ViewStyle>
}

/** A lying card, edge to edge: a row of a list, with the picture before the texts. */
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
  // Beside the picture: the row itself may be taller.
  centred: { alignSelf: 'flex-start', justifyContent: 'center' },
  caption: { marginTop: 8, textAlign: 'center', color: colors.goldText },
})
