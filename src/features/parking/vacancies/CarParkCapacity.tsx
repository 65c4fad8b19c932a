import { Image, StyleSheet, View, type ImageSourcePropType, type TextStyle } from 'react-native'
import { AppText } from '@/ui/display/AppText'
import type { CarParkRow } from './carParkRow'

/** How many bays and EV chargers of a car park are free. */
export function CarParkCapacity({ carPark }: { carPark: CarParkRow }) {
  return (
    <View style={styles.capacity}>
      <Count
        picture={require('@/assets/images/icon_park_car.png') as ImageSourcePropType}
        text={carPark.carSlots}
        style={carPark.carSlotsTextStyle}
      />
      {carPark.evChargeAvailable && (
        <Count
          picture={require('@/assets/images/icon_park_charge.png') as ImageSourcePropType}
          text={carPark.evChargerSlots}
          style={carPark.evChargerSlotsTextStyle}
        />
      )}
    </View>
  )
}

type CountProps = { picture: ImageSourcePropType; text: string; style: TextStyle }

function Count({ picture, text, style }: CountProps) {
  return (
    <View style={styles.count}>
      <Image source={picture} style={styles.icon} />
      <AppText look="groupLabel" style={style}>
        {text}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  capacity: { flexDirection: 'row', gap: 20 },
  count: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  icon: { width: 22, height: 22 },
})
