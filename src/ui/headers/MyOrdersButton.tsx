import { Image, type ImageSourcePropType, StyleSheet } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { Touchable } from '@/ui/display/Touchable'
import { DISC_RISE, useFootInset } from '@/ui/display/useFootInset'
import { radii } from '@/ui/theme'

type MyOrdersButtonProps = { picture?: ImageSourcePropType; onPress: () => void }

/** Floats over a page where meals are ordered. */
export function MyOrdersButton({ picture, onPress }: MyOrdersButtonProps) {
  const bottom = 10 + useFootInset(DISC_RISE)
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
