import { ScrollView, StyleSheet, View } from 'react-native'
import { useScreenWidth } from '@/core/screen'
import { roundToCents } from '@/features/rewards/pointCashRewardUtil/rewardPrices'
import { Card } from '@/ui/display/Card'
import { RowDivider } from '@/ui/lists/RowDivider'
import { DiningHelpers } from '../texts/diningHelpers'
import { DishLine } from './DishLine'
import type { PreOrderDish } from './preOrderDishes'

export function DishOrderSummary({ data }: { data: readonly PreOrderDish[] }) {
  const width = useScreenWidth() - 20
  if (data.length === 0) return null
  return (
    <Card style={[styles.box, { width, maxHeight: (width * 190) / 331 }]}>
      <ScrollView nestedScrollEnabled>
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
  const total = roundToCents(price * quantity)
  return <DishLine name={name} quantity={quantity} price={total} image={image} />
}

const styles = StyleSheet.create({
  // Wider than the other parts of the form.
  box: { alignSelf: 'center' },
})
