import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { AppText } from '@/ui/display/AppText'
import { Button } from '@/ui/display/Button'
import { FootBar } from '@/ui/display/FootBar'
import { LiveText } from '@/ui/display/LiveRegion'
import { QuantityPicker } from './QuantityPicker'
import { INIT_QUANTITY } from './rewardChoice'

type RedeemBarProps = {
  /** The price for all pieces or persons. */
  total: string
  quantity: number
  max: number
  updateQuantity: (quantity: number) => void
  /** The label of the quantity, if it is not a number of pieces. */
  quantityTitle?: string
  isDisabled: boolean
  onRedeem: () => void
}

export function RedeemBar({
  total,
  quantity,
  max,
  updateQuantity,
  quantityTitle,
  isDisabled,
  onRedeem,
}: RedeemBarProps) {
  return (
    <FootBar>
      <View style={styles.total}>
        <AppText look="field">{i18n.t('txt_reward_redeem_total')}</AppText>
        <LiveText look="itemHeading" style={styles.amount}>
          {total}
        </LiveText>
      </View>
      <View style={styles.row}>
        <QuantityPicker
          title={quantityTitle}
          value={quantity}
          min={1}
          max={max}
          updateQuantity={updateQuantity}
          style={styles.half}
        />
        <Button
          isInRow
          label={i18n.t('txt_redeem')}
          isDisabled={isDisabled}
          onPress={onRedeem}
          style={styles.half}
        />
      </View>
    </FootBar>
  )
}

/** Keeps the bar's space until the reward is loaded. */
export const RedeemBarPlace = () => (
  <View aria-hidden style={styles.place}>
    <RedeemBar
      total="0"
      quantity={INIT_QUANTITY}
      max={INIT_QUANTITY}
      updateQuantity={() => {}}
      isDisabled
      onRedeem={() => {}}
    />
  </View>
)

const styles = StyleSheet.create({
  total: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8 },
  amount: { flexShrink: 1, fontSize: 22, lineHeight: 28 },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  half: { width: '48%', minHeight: 45 },
  place: { opacity: 0, pointerEvents: 'none' },
})
