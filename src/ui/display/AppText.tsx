import { Text, type TextProps } from 'react-native'
import { textLook, type TextLook, type TextWeight } from './textLook'

type AppTextProps = TextProps & {
  /** What the text is for, which gives it its face, size and colour in the current language. */
  look: TextLook
  /** Another weight than the look's own. A `fontWeight` in the style does not do it. */
  weight?: TextWeight
}

/** Keeps the size that the screens are drawn for, whatever the phone's own text size. */
export function AppText({ look, weight, style, ...rest }: AppTextProps) {
  return <Text allowFontScaling={false} {...rest} style={[textLook(look, weight), style]} />
}
