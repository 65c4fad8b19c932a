import { Platform, StyleSheet, Text } from 'react-native'
import { colors, radii } from '@/ui/theme'
import type { KeyEvent } from './Touchable'

type TextLinkProps = { onPress?: () => void; children: string }

/** A link in the middle of an `AppText`, whose look it shares. */
export function TextLink({ onPress, children }: TextLinkProps) {
  // In a browser a link without an address answers to no key by itself.
  const pressByEnter = {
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
      {...(Platform.OS === 'web' && pressByEnter)}
    >
      {children}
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
})
