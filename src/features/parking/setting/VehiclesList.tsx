import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import type { CarPlate } from '@/features/parking/service/memberCarParks'
import { AppText } from '@/ui/display/AppText'
import { RowArrow } from '@/ui/display/Icon'
import { innerFocusRing, Touchable } from '@/ui/display/Touchable'
import { colors, radii } from '@/ui/theme'

type VehiclesListProps = {
  data: readonly CarPlate[]
  onVehicleItemPress: (plate: CarPlate) => void
}

export function VehiclesList({ data, onVehicleItemPress }: VehiclesListProps) {
  if (data.length === 0) return null
  return (
    <View>
      <AppText look="sectionTitle" role="heading" style={styles.title}>
        {i18n.t('txt_vehicles_list_title').toUpperCase()}
      </AppText>
      <View style={styles.rows}>
        {data.map((plate, index) => (
          <Touchable
            key={plate.lpn}
            onPress={() => onVehicleItemPress(plate)}
            style={innerFocusRing}
            heldStyle={styles.held}
          >
            <View style={[styles.row, index < data.length - 1 && styles.line]}>
              <View style={styles.plate}>
                <AppText look="groupLabel" numberOfLines={2} style={styles.lpn}>
                  {plate.lpn}
                </AppText>
              </View>
              <AppText look="caption" style={styles.notice}>
                {plate.validationSts === false && i18n.t('txt_contactless_require_validation')}
              </AppText>
              <RowArrow />
            </View>
          </Touchable>
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  title: { paddingHorizontal: 20, paddingTop: 24, paddingBottom: 10 },
  rows: { backgroundColor: colors.surface },
  held: { backgroundColor: colors.tint },
  row: {
    minHeight: 72,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    marginHorizontal: 20,
    paddingVertical: 8,
  },
  line: { borderBottomWidth: 1, borderBottomColor: colors.line },
  plate: {
    width: 124,
    minHeight: 40,
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderWidth: 1.5,
    borderColor: colors.ink,
    borderRadius: radii.field,
    backgroundColor: colors.surface,
  },
  lpn: { textAlign: 'center' },
  notice: { flex: 1, textAlign: 'right', color: colors.error },
})
