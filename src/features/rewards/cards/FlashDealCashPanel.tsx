import { StyleSheet, View } from 'react-native'
import { Price } from '@/ui/cards/Price'
import { AppText } from '@/ui/display/AppText'
import { colors } from '@/ui/theme'
import { getFlashDealDisplayRedeemWithCash } from '../flashDealUtil/flashDealPrices'
import type { CashPrice } from '../pointCashRewardUtil/rewardRecord'

/** What a flash deal costs, what that saves, and what it was before. */
export function FlashDealCashPanel({ redeemWithCash }: { redeemWithCash?: CashPrice | null }) {
  const price = getFlashDealDisplayRedeemWithCash(redeemWithCash)
  return (
    <View>
      <Price isLarge text={price.redeemAmount} />
      <AppText look="field" style={styles.discount}>
        {price.discountRate}
      </AppText>
      <AppText look="rowTitle" style={styles.before}>
        {price.originalAmount}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  discount: { color: colors.goldText },
  before: { color: colors.quiet, textDecorationLine: 'line-through' },
})
