import { StyleSheet, View, type TextStyle } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { AppText } from '@/ui/display/AppText'
import { Icon } from '@/ui/display/Icon'
import type { IconName } from '@/ui/display/iconPaths'
import type { CarParkRow } from './carParkRow'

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
  /** The meaning of the icon, for screen readers. */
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
  // Wide enough for "99+", so that the numbers in a list are aligned.
  count: { minWidth: 57, flexDirection: 'row', alignItems: 'center', gap: 6 },
})
