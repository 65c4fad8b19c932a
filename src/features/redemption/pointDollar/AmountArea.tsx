import { Image, StyleSheet, useWindowDimensions, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { numberAddComma } from '@/core/values/formatting'
import { AppText } from '@/ui/display/AppText'
import { CloseButton } from '@/ui/display/Button'
import { Daylight } from '@/ui/display/Daylight'
import { LiveRegion } from '@/ui/display/LiveRegion'
import { commonImages } from '@/ui/images'
import { centredText, colors } from '@/ui/theme'
import { toPointDollars } from './amountKeys'
import type { PointDollarBalance } from './usePointDollarBalance'

/** Whether the window is too low for the keypad with everything around it. */
export const isShort = (height: number) => height < 640

type AmountAreaProps = {
  /** In tens of point dollars. */
  amount: string
  balance: PointDollarBalance
  /** Explains the value of point dollars instead of showing the amount. */
  isExplaining: boolean
  onClose: () => void
}

export function AmountArea({ amount, balance, isExplaining, onClose }: AmountAreaProps) {
  const { height } = useWindowDimensions()
  return (
    <View style={[styles.area, { minHeight: height * 0.15 }]}>
      <Daylight
        beams="M28 0h44l58 128H88zM90 0h24l58 128h-24z"
        height={128}
        opacity={[0.7, 0.1]}
        side="xMin"
      />
      {isExplaining ? (
        <>
          <AppText look="body" style={styles.explanation}>
            {i18n
              .t('txt_point_dollar_conversion_rate')
              .replace('%bonus', String(toPoints(10, balance)))}
          </AppText>
          <CloseButton onPress={onClose} style={styles.close} />
        </>
      ) : (
        <>
          <AppText look="caption">{i18n.t('txt_point_dollar')}</AppText>
          <View style={styles.amount}>
            <Image source={commonImages.IMG_POINT_DOLLAR_ICON} style={styles.icon} />
            <AppText look="figure" style={isShort(height) && styles.smallFigure}>
              {numberAddComma(`${amount}0`)}
            </AppText>
          </View>
          <Hint dollars={toPointDollars(amount)} balance={balance} />
        </>
      )}
    </View>
  )
}

const toPoints = (dollars: number, { conversionRate }: PointDollarBalance) =>
  Math.round(dollars / conversionRate)

/** The reason why the amount can't be paid, or the number of points that it costs. */
function Hint({ dollars, balance }: { dollars: number; balance: PointDollarBalance }) {
  if (dollars > balance.pointDollars || dollars === 0) {
    const problem = i18n.t(
      dollars === 0 ? 'txt_point_dollar_warning' : 'txt_point_dollar_Insufficient',
    )
    return (
      <LiveRegion text={problem}>
        <AppText look="body" style={styles.problem}>
          {problem}
        </AppText>
      </LiveRegion>
    )
  }
  return (
    <AppText look="body">
      {`${i18n.t('txt_point_dollar_usage')}\u00a0 `}
      <AppText look="body" weight="bold" style={styles.points}>
        {numberAddComma(toPoints(dollars, balance))}
      </AppText>
      {` \u00a0${i18n.t('txt_points')}`}
    </AppText>
  )
}

const styles = StyleSheet.create({
  area: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    paddingVertical: 4,
    backgroundColor: colors.tint,
  },
  explanation: { ...centredText, paddingHorizontal: 36 },
  close: { position: 'absolute', top: 0, right: 8 },
  amount: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  icon: { width: 30, height: 30 },
  smallFigure: { fontSize: 34, lineHeight: 38 },
  problem: { color: colors.error, textAlign: 'center' },
  points: { color: colors.goldText },
})
