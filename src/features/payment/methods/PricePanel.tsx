import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { AppText } from '@/ui/display/AppText'
import { Daylight } from '@/ui/display/Daylight'
import { colors } from '@/ui/theme'

type PricePanelProps = {
  /** Missing for a food order. */
  title?: string
  /** In Hong Kong dollars. */
  price?: number | string
}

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
  title: { flex: 1 },
})
