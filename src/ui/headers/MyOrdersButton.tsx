import { useContext } from 'react'
import { Image, type ImageSourcePropType, StyleSheet } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { Touchable } from '@/ui/display/Touchable'
import { FootCover, useFootInset } from '@/ui/display/useFootInset'
import { radii } from '@/ui/theme'

type MyOrdersButtonProps = { picture?: ImageSourcePropType; onPress: () => void }

/** Floats over a page where meals are ordered. */
export function MyOrdersButton({ picture, onPress }: MyOrdersButtonProps) {
  // The disc in the tab bar rises above it.
  const room = useContext(FootCover) === 'tabBar' ? 36 : 10
  const bottom = useFootInset() + room
  return (
    <Touchable
      label={i18n.t('txt_my_order_title')}
      onPress={onPress}
      style={[styles.button, { bottom }]}
    >
      <Image source={picture} />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  button: { position: 'absolute', right: 1, borderRadius: radii.round },
})
