import { type ImageSourcePropType, Image, StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/display/AppText'
import { RowArrow } from '@/ui/display/Icon'
import { innerFocusRing, Touchable } from '@/ui/display/Touchable'
import { colors } from '@/ui/theme'

type PaymentMethodRowProps = {
  icon: ImageSourcePropType
  label: string
  onPress: () => void
  isLast?: boolean
}

export function PaymentMethodRow({ icon, label, onPress, isLast = false }: PaymentMethodRowProps) {
  return (
    <Touchable onPress={onPress} style={innerFocusRing} heldStyle={styles.held}>
      <View style={[styles.row, !isLast && styles.line]}>
        <Image source={icon} aria-hidden />
        <AppText look="rowTitle" style={styles.label}>
          {label}
        </AppText>
        <RowArrow />
      </View>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: {
    minHeight: 73,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    marginHorizontal: 20,
    paddingVertical: 10,
  },
  line: { borderBottomWidth: 1, borderBottomColor: colors.line },
  held: { backgroundColor: colors.tint },
  label: { flex: 1 },
})
