import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { AppText } from '@/ui/display/AppText'
import { RemotePicture } from '@/ui/pictures/RemotePicture'
import { colors, evenLines, radii } from '@/ui/theme'

type DishLineProps = {
  name: string
  quantity: number
  price: number | string
  image: string | undefined
}

export const DishLine = ({ name, quantity, price, image }: DishLineProps) => (
  <View style={styles.dish}>
    <View style={styles.words}>
      <AppText look="rowTitle" numberOfLines={2} style={evenLines}>
        {i18n.t('txt_dining_special_item_name_and_quantity', { name, quantity })}
      </AppText>
      <AppText look="button" style={styles.price}>
        {i18n.t('txt_dining_special_item_price', { price })}
      </AppText>
    </View>
    <RemotePicture uri={image} resizeMode="cover" style={styles.picture} />
  </View>
)

const styles = StyleSheet.create({
  dish: { flexDirection: 'row', alignItems: 'center', gap: 16, padding: 16 },
  words: { flex: 1, gap: 2 },
  price: { color: colors.goldText },
  picture: { width: 112, height: 74, borderRadius: radii.field },
})
