import { Image, StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/display/AppText'
import { commonImages } from '@/ui/images'
import { colors } from '@/ui/theme'

export function StarPrice({ text }: { text: string }) {
  return (
    <View style={styles.price}>
      <Image source={commonImages.IMG_POINT_START} style={styles.star} />
      <AppText look="button" style={styles.text}>
        {text}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  price: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  star: { width: 20, height: 20 },
  text: { flexShrink: 1, color: colors.goldText },
})
