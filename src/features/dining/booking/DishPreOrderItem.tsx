import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { AppText } from '@/ui/display/AppText'
import { Card } from '@/ui/display/Card'
import { QuantityStepper } from '@/ui/fields/QuantityStepper'
import { RemotePicture } from '@/ui/pictures/RemotePicture'
import { colors, radii } from '@/ui/theme'
import { DiningHelpers } from '../texts/diningHelpers'
import type { OfferedDish } from './preOrderDishes'

type DishPreOrderItemProps = {
  item: OfferedDish
  quantity: number
  onChangeQuantity: (item: OfferedDish, quantity: number) => void
}

export function DishPreOrderItem({ item, quantity, onChangeQuantity }: DishPreOrderItemProps) {
  const name = DiningHelpers.getItemValueByLanguage1(item.spDishesName)
  const change = (changed: number) => onChangeQuantity(item, changed)
  return (
    <Card>
      <RemotePicture uri={item.spDishesImage} resizeMode="cover" style={styles.picture} />
      <View role="group" aria-label={name} style={styles.body}>
        <View style={styles.words}>
          <AppText look="rowTitle">{name}</AppText>
          <AppText look="button" style={styles.price}>
            {i18n.t('txt_dining_special_item_price', { price: item.price })}
          </AppText>
        </View>
        <QuantityStepper
          value={quantity}
          min={0}
          max={item.qty}
          onIncrease={change}
          onDecrease={change}
        />
      </View>
    </Card>
  )
}

const styles = StyleSheet.create({
  picture: {
    width: '100%',
    height: 180,
    borderTopLeftRadius: radii.card,
    borderTopRightRadius: radii.card,
  },
  body: { gap: 12, padding: 16 },
  words: { gap: 2 },
  price: { color: colors.goldText },
})
