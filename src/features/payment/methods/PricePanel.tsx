import { useId } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { AppText } from '@/ui/display/AppText'
import { Defs, LinearGradient, Path, Stop, Svg } from '@/ui/display/svg'
import { colors } from '@/ui/theme'

type PricePanelProps = {
  /** A food order has none. */
  title?: string
  /** In Hong Kong dollars. */
  price?: number | string
}

/** What is paid for, and what it costs. */
export function PricePanel({ title, price = '' }: PricePanelProps) {
  return (
    <View style={styles.panel}>
      <Daylight />
      <AppText look="rowTitle" style={styles.title}>
        {title}
      </AppText>
      {price !== '' && (
        <AppText look="body">
          <AppText look="screenHeading">{price}</AppText>
          {`  ${i18n.t('txt_select_payment_label_HKD')}`}
        </AppText>
      )}
    </View>
  )
}

function Daylight() {
  // Browsers look for the gradient in the whole page, where the screen below has the same.
  const light = useId()
  return (
    <View style={styles.daylight} aria-hidden>
      <Svg width="100%" height="100%" viewBox="0 0 390 92" preserveAspectRatio="xMaxYMin slice">
        <Defs>
          <LinearGradient id={light} x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor={colors.surface} stopOpacity="0.6" />
            <Stop offset="1" stopColor={colors.surface} stopOpacity="0.2" />
          </LinearGradient>
        </Defs>
        <Path d="M236 0h36l43 92h-36zM286 0h20l43 92h-20z" fill={`url(#${light})`} />
      </Svg>
    </View>
  )
}

const styles = StyleSheet.create({
  panel: {
    minHeight: 92,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingHorizontal: 20,
    paddingVertical: 16,
    backgroundColor: colors.tint,
  },
  daylight: { position: 'absolute', inset: 0, overflow: 'hidden' },
  title: { flex: 1 },
})
