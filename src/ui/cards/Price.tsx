import { StyleSheet, type StyleProp, type TextStyle } from 'react-native'
import { useScreenWidth } from '@/core/screen'
import { AppText } from '@/ui/display/AppText'
import { colors } from '@/ui/theme'

type PriceProps = {
  /** Points, money or both: "1600 Pts + HK$220". A text without figures, such as "Free", looks like one. */
  text: string
  /** The whole text is large, not only the figures. */
  isLarge?: boolean
  /** On a small card. */
  isSmall?: boolean
  /** For the top of a page, beside the options. */
  isHeadline?: boolean
  /** Another text size for the whole price. */
  sizeStyle?: StyleProp<TextStyle>
}

/** A price with its figures large and bold, and the units beside them. */
export function Price({
  text,
  isLarge = !/\d/.test(text),
  isSmall = false,
  isHeadline = false,
  sizeStyle,
}: PriceProps) {
  const isNarrow = useScreenWidth() <= 320
  const parts = isLarge ? ['', text] : text.split(/(\d[\d,.]*)/)
  const sizes = (isHeadline && headline) || (isSmall && small) || usual
  return (
    <AppText look="rowTitle" style={[styles.price, sizes.unit, sizeStyle]}>
      {parts.map((part, index) =>
        index % 2 === 1 ? (
          <AppText
            key={index}
            look="button"
            style={[styles.price, sizes.figure, isHeadline && isNarrow && styles.narrow, sizeStyle]}
          >
            {part}
          </AppText>
        ) : (
          part
        ),
      )}
    </AppText>
  )
}

const styles = StyleSheet.create({ price: { color: colors.goldText }, narrow: { fontSize: 30 } })

const usual = StyleSheet.create({
  figure: { fontSize: 22, lineHeight: 30 },
  unit: { fontSize: 16, lineHeight: 30 },
})
const small = StyleSheet.create({
  figure: { fontSize: 18, lineHeight: 24 },
  unit: { fontSize: 14, lineHeight: 24 },
})
const headline = StyleSheet.create({
  figure: { fontSize: 34, lineHeight: 42 },
  unit: { fontSize: 22, lineHeight: 42 },
})
