import { StyleSheet, View, type TextStyle } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { AppText } from '@/ui/display/AppText'
import { Icon } from '@/ui/display/Icon'
import type { IconName } from '@/ui/display/iconPaths'
import type { CarParkRow } from './carParkRow'

/** How many bays and EV chargers of a car park are free. */
export function CarParkCapacity({ carPark }: { carPark: CarParkRow }) {
  return (
    <View style={styles.capacity}>
      <Count
        icon="car"
        text={carPark.carSlots}
        label={i18n.t('txt_free_bays', { value: carPark.carSlots })}
        style={carPark.carSlotsTextStyle}
      />
      {carPark.evChargeAvailable && (
        <Count
          icon="charger"
          text={carPark.evChargerSlots}
          label={i18n.t('txt_free_chargers', { value: carPark.evChargerSlots })}
          style={carPark.evChargerSlotsTextStyle}
        />
      )}
    </View>
  )
}

type CountProps = {
  icon: IconName
  text: string
  /** What screen readers say, for whom the icon is nothing. */
  label: string
  style: TextStyle
}

function Count({ icon, text, label, style }: CountProps) {
  return (
    <View style={styles.count}>
      <Icon name={icon} size={22} />
      <AppText look="groupLabel" role="img" aria-label={label} style={style}>
        {text}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  capacity: { flexDirection: 'row' },
  // As wide as "99+" and a gap, so that the figures of a list stand in columns.
  count: { minWidth: 57, flexDirection: 'row', alignItems: 'center', gap: 6 },
})
