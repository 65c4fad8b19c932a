import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { useAppSelector } from '@/core/state'
import type { CarInfo } from '@/features/parking/car/carInfo'
import { refreshParkedCars } from '@/features/parking/member/refreshParkedCars'
import { AppText } from '@/ui/display/AppText'
import { Icon } from '@/ui/display/Icon'
import { LiveRegion } from '@/ui/display/LiveRegion'
import { ListSpinner } from '@/ui/display/Spinner'
import { TryAgain } from '@/ui/display/TryAgain'
import { colors } from '@/ui/theme'

/** Replaces the payment methods if a fee is paid, or while the amount is unknown. */
export function NothingToPay({ carInfo }: { carInfo: CarInfo }) {
  const { isLoading } = useAppSelector(state => state.memberParking.carPlateList)
  if (carInfo.amount !== 0) {
    return (
      <View style={styles.page}>
        {isLoading ? <ListSpinner /> : <TryAgain onRetry={() => void refreshParkedCars(carInfo)} />}
      </View>
    )
  }
  const text = i18n.t('txt_parking_nothing_owed')
  return (
    <View style={styles.page}>
      <LiveRegion role="status" text={text} style={styles.line}>
        <Icon name="tick" size={22} color={colors.success} lineWidth={2} />
        <AppText look="rowTitle" style={styles.text}>
          {text}
        </AppText>
      </LiveRegion>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.ground },
  line: {
    minHeight: 73,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingHorizontal: 20,
    paddingVertical: 10,
    backgroundColor: colors.surface,
  },
  text: { flex: 1 },
})
