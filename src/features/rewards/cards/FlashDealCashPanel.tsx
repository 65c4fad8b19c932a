import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native'
import { Price } from '@/ui/cards/Price'
import { AppText } from '@/ui/display/AppText'
import { colors } from '@/ui/theme'
import { getFlashDealDisplayRedeemWithCash } from '../flashDealUtil/flashDealPrices'
import type { CashPrice } from '../pointCashRewardUtil/rewardRecord'

type FlashDealCashPanelProps = {
  redeemWithCash?: CashPrice | null
  sizeStyle?: StyleProp<TextStyle>
}

export function FlashDealCashPanel({ redeemWithCash, sizeStyle }: FlashDealCashPanelProps) {
  const price = getFlashDealDisplayRedeemWithCash(redeemWithCash)
  return (
    <View>
      <Price isLarge text={price.redeemAmount} sizeStyle={sizeStyle} />
      <AppText look="field" style={[styles.discount, sizeStyle]}>
        {price.discountRate}
      </AppText>
      <AppText look="rowTitle" style={[styles.before, sizeStyle]}>
        {price.originalAmount}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  discount: { color: colors.goldText },
  before: {
    marginBottom: 3,
    fontSize: 19,
    lineHeight: 25,
    color: colors.quiet,
    textDecorationLine: 'line-through',
  },
})
