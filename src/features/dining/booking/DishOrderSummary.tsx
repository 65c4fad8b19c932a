import { ScrollView, StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { useScreenWidth } from '@/core/screen'
import { AppText } from '@/ui/display/AppText'
import { Card } from '@/ui/display/Card'
import { RowDivider } from '@/ui/lists/RowDivider'
import { RemotePicture } from '@/ui/pictures/RemotePicture'
import { colors, radii } from '@/ui/theme'
import { DiningHelpers } from '../texts/diningHelpers'
import type { PreOrderDish } from './preOrderDishes'

/** The dishes that the guest has chosen, which scroll inside their box. */
export function DishOrderSummary({ data }: { data: readonly PreOrderDish[] }) {
  const width = useScreenWidth() - 20
  if (data.length === 0) return null
  return (
    <Card style={[styles.box, { width, height: (width * 190) / 331 }]}>
      <ScrollView nestedScrollEnabled contentContainerStyle={styles.dishes}>
        {data.map((dish, index) => (
          <View key={dish.id}>
            {index > 0 && <RowDivider />}
            <DishOrderSummaryItem dish={dish} />
          </View>
        ))}
      </ScrollView>
    </Card>
  )
}

function DishOrderSummaryItem({ dish }: { dish: PreOrderDish }) {
  const { order, quantity, price, image } = dish
  const name = DiningHelpers.getItemValueByLanguage1(order.spDishesName)
  return (
    <View style={styles.dish}>
      <View style={styles.words}>
        <AppText look="rowTitle" numberOfLines={2}>
          {i18n.t('txt_dining_special_item_name_and_quantity', { name, quantity })}
        </AppText>
        <AppText look="button" style={styles.price}>
          {i18n.t('txt_dining_special_item_price', { price: price * quantity })}
        </AppText>
      </View>
      <RemotePicture uri={image} resizeMode="cover" style={styles.picture} />
    </View>
  )
}

const styles = StyleSheet.create({
  // Wider than the questions of the form above and below.
  box: { alignSelf: 'center' },
  dishes: { flexGrow: 1, justifyContent: 'center' },
  dish: { flexDirection: 'row', alignItems: 'center', gap: 16, padding: 16 },
  words: { flex: 1, gap: 2 },
  price: { color: colors.goldText },
  picture: { width: 112, height: 74, borderRadius: radii.field },
})
