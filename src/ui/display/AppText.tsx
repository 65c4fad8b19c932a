import { Text, type TextProps } from 'react-native'
import { textLook, type TextLook, type TextWeight } from './textLook'

type AppTextProps = TextProps & {
  /** The purpose of the text, which gives its font, size and colour in the current language. */
  look: TextLook
  /** Replaces the weight of the look. A `fontWeight` in the style does not work. */
  weight?: TextWeight
}

/** Ignores the phone's text size, as the screens are designed for fixed sizes. */
export function AppText({ look, weight, style, ...rest }: AppTextProps) {
  return <Text allowFontScaling={false} {...rest} style={[textLook(look, weight), style]} />
}
