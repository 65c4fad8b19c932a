import { Platform, StyleSheet, Text } from 'react-native'
import { colors, radii } from '@/ui/theme'
import type { KeyEvent } from './Touchable'

type TextLinkProps = { onPress?: () => void; children: string }

/** A link in the middle of an `AppText`, whose look it shares. */
export function TextLink({ onPress, children }: TextLinkProps) {
  const inBrowsers = {
    dataSet: { touch: '' },
    // A link without an address answers to no key by itself.
    onKeyDown: ({ key }: KeyEvent) => {
      if (key === 'Enter') onPress?.()
    },
  }
  return (
    <Text
      allowFontScaling={false}
      role="link"
      onPress={() => onPress?.()}
      style={styles.link}
      {...(Platform.OS === 'web' && inBrowsers)}
    >
      <Text style={styles.words}>{children}</Text>
    </Text>
  )
}

const styles = StyleSheet.create({
  link: {
    borderRadius: radii.tickBox,
    outlineColor: colors.goldText,
    color: colors.goldText,
    textDecorationLine: 'underline',
    textDecorationColor: colors.gold,
  },
  // Links stand close above each other, and the wider target of one leaves the words of the next alone.
  words: { zIndex: 1 },
})
