import { useState } from 'react'
import { FlatList, StyleSheet } from 'react-native'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { Button } from '@/ui/display/Button'
import { FootBar } from '@/ui/display/FootBar'
import { TitledScreen } from '@/ui/headers/TitledScreen'
import { colors } from '@/ui/theme'
import { DishPreOrderItem } from './DishPreOrderItem'
import { findQuantity, type OfferedDish, type PreOrderDish, withQuantity } from './preOrderDishes'

declare module '@/core/navigation' {
  interface RouteParams {
    DishPreOrderDetail: {
      data?: readonly OfferedDish[]
      selectedDishList?: readonly PreOrderDish[]
      /** Called after every change, so that the dishes are kept however the page is closed. */
      updatePreOrderDishes: (dishes: PreOrderDish[]) => void
    }
  }
}

export function DishPreOrderDetailScreen({ navigation, route }: ScreenProps<'DishPreOrderDetail'>) {
  const { data = [], selectedDishList = [], updatePreOrderDishes } = route.params
  const [preOrder, setPreOrder] = useState(selectedDishList)
  const count = preOrder.reduce((sum, { quantity }) => sum + quantity, 0)

  function changeQuantity(dish: OfferedDish, quantity: number) {
    const changed = withQuantity(preOrder, dish, quantity)
    setPreOrder(changed)
    updatePreOrderDishes(changed)
  }

  function leave() {
    // Otherwise the second of two quick taps would also close the form below.
    if (navigation.isFocused()) navigation.goBack()
  }

  return (
    <TitledScreen
      title={i18n.t('txt_dining_dishes_pre_order')}
      onBack={leave}
      foot={
        <FootBar>
          <Button label={i18n.t('txt_dining_dishes_pre_order_done', { count })} onPress={leave} />
        </FootBar>
      }
    >
      <FlatList
        data={data}
        extraData={preOrder}
        keyExtractor={dish => String(dish.id)}
        renderItem={({ item }) => (
          <DishPreOrderItem
            item={item}
            quantity={findQuantity(preOrder, item)}
            onChangeQuantity={changeQuantity}
          />
        )}
        style={styles.ground}
        contentContainerStyle={styles.dishes}
      />
    </TitledScreen>
  )
}

const styles = StyleSheet.create({
  ground: { flex: 1, backgroundColor: colors.ground },
  dishes: { gap: 16, padding: 16 },
})
