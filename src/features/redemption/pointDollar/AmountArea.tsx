import { Image, StyleSheet, useWindowDimensions, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { numberAddComma } from '@/core/values/formatting'
import { controlLabel } from '@/ui/controlLabels'
import { AppText } from '@/ui/display/AppText'
import { IconButton } from '@/ui/display/Button'
import { LiveRegion } from '@/ui/display/LiveRegion'
import { Defs, LinearGradient, Path, Stop, Svg } from '@/ui/display/svg'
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
      <Daylight />
      {isExplaining ? (
        <>
          <AppText look="body" style={styles.explanation}>
            {i18n
              .t('txt_point_dollar_conversion_rate')
              .replace('%bonus', String(toPoints(10, balance)))}
          </AppText>
          <IconButton
            icon="close"
            label={controlLabel('close')}
            onPress={onClose}
            style={styles.close}
          />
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

function Daylight() {
  return (
    <View style={styles.daylight} aria-hidden>
      <Svg width="100%" height="100%" viewBox="0 0 390 128" preserveAspectRatio="xMinYMin slice">
        <Defs>
          <LinearGradient id="amountBeam" x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor="#FFFFFF" stopOpacity="0.7" />
            <Stop offset="1" stopColor="#FFFFFF" stopOpacity="0.1" />
          </LinearGradient>
        </Defs>
        <Path d="M28 0h44l58 128H88zM90 0h24l58 128h-24z" fill="url(#amountBeam)" />
      </Svg>
    </View>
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
  daylight: { position: 'absolute', inset: 0, overflow: 'hidden' },
  explanation: { ...centredText, paddingHorizontal: 36 },
  close: { position: 'absolute', top: 0, right: 8 },
  amount: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  icon: { width: 30, height: 30 },
  smallFigure: { fontSize: 34, lineHeight: 38 },
  problem: { color: colors.error, textAlign: 'center' },
  points: { color: colors.goldText },
})
