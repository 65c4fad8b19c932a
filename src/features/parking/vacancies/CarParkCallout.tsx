import { Platform, StyleSheet, View } from 'react-native'
import { useScreenWidth } from '@/core/screen'
import { AppText } from '@/ui/display/AppText'
import { Icon } from '@/ui/display/Icon'
import { Path, Svg } from '@/ui/display/svg'
import { colors, radii } from '@/ui/theme'
import { CarParkCapacity } from './CarParkCapacity'
import type { CarParkRow } from './carParkRow'

/** Android turns the bubble into a picture at once, so it must not contain anything that has to be loaded. */
export function CarParkCallout({ carPark }: { carPark: CarParkRow }) {
  const width = useScreenWidth() / 2 + 20
  // On Android a tap anywhere on the bubble shows the way, so there is no arrow to the offers.
  const hasArrow = carPark.parkingOffersWebViewUrl !== '' && Platform.OS !== 'android'
  return (
    <View style={Platform.OS === 'android' ? styles.androidSize : { width }}>
      <View style={styles.head}>
        <Svg width={90} height={90} viewBox="0 0 90 90" aria-hidden style={styles.light}>
          <Path d="M0 0h32l42 90H42z" fill={colors.surface} fillOpacity={0.1} />
        </Svg>
        <AppText look="groupLabel" numberOfLines={2} style={styles.name}>
          {carPark.name}
        </AppText>
      </View>
      <View style={styles.body}>
        <AppText look="body" numberOfLines={3}>
          {carPark.address}
        </AppText>
        <View style={styles.foot}>
          <CarParkCapacity carPark={carPark} />
          {hasArrow && <Icon name="forward" size={20} color={colors.brown} />}
        </View>
      </View>
      <Svg width={20} height={11} viewBox="0 0 20 11" aria-hidden style={styles.tip}>
        <Path d="M0 0h20L10 11z" fill={colors.surface} />
      </Svg>
    </View>
  )
}

/** The button in the corner of the bubble that shows the way to the car park. */
export const DirectionDisc = () => (
  <View style={styles.disc}>
    <Icon name="turn" size={18} color={colors.brown} lineWidth={2} />
  </View>
)

const styles = StyleSheet.create({
  // The height grows with long names and addresses, which would otherwise be cut off.
  androidSize: { width: 250, minHeight: 175 },
  head: {
    overflow: 'hidden',
    paddingLeft: 14,
    paddingRight: 22,
    paddingVertical: 13,
    borderTopLeftRadius: radii.picture,
    borderTopRightRadius: radii.picture,
    backgroundColor: colors.brown,
  },
  light: { position: 'absolute', top: 0, left: 58 },
  name: { color: colors.surface },
  body: {
    flexGrow: 1,
    gap: 8,
    paddingHorizontal: 14,
    paddingTop: 8,
    borderBottomLeftRadius: radii.picture,
    borderBottomRightRadius: radii.picture,
    backgroundColor: colors.surface,
  },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: 'auto',
    paddingVertical: 9,
    borderTopWidth: 1,
    borderTopColor: colors.line,
  },
  tip: { alignSelf: 'center', marginTop: -1 },
  disc: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: colors.surface,
    borderRadius: radii.round,
    backgroundColor: colors.gold,
  },
})
