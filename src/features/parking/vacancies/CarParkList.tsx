import { Fragment } from 'react'
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native'
import { withColon } from '@/core/language/colon'
import { i18n } from '@/core/language/i18n'
import { CardBody } from '@/ui/cards/CardBody'
import { AppText } from '@/ui/display/AppText'
import { PlaceLine } from '@/ui/display/ListRow'
import { Spinner } from '@/ui/display/Spinner'
import { Touchable } from '@/ui/display/Touchable'
import { RowDivider } from '@/ui/lists/RowDivider'
import { mapPieces } from '@/ui/pieces'
import { colors, radii } from '@/ui/theme'
import { CarParkCapacity } from './CarParkCapacity'
import type { CarParkRow } from './carParkRow'

type CarParkHandlers = {
  onOpenOffers: (carPark: CarParkRow) => void
  onOpenEvCharger: (carPark: CarParkRow) => void
  onOpenMap: (carPark: CarParkRow) => void
}

type CarParkListProps = CarParkHandlers & {
  /** Null for a mall whose car parks are still being loaded. */
  carParks: readonly (CarParkRow | null)[]
}

export function CarParkList({ carParks, ...handlers }: CarParkListProps) {
  return mapPieces(carParks, (carPark, index) => (
    <Fragment key={carPark?.id ?? `awaited ${index}`}>
      {index > 0 && <RowDivider />}
      {carPark ? (
        <CarParkListItem carPark={carPark} {...handlers} />
      ) : (
        <View style={styles.awaited}>
          <Spinner />
        </View>
      )}
    </Fragment>
  ))
}

type CarParkListItemProps = CarParkHandlers & { carPark: CarParkRow }

function CarParkListItem({ carPark, ...handlers }: CarParkListItemProps) {
  const { name, address, evChargeAvailable, parkingOffersWebViewUrl } = carPark
  return (
    <View style={styles.row}>
      <Touchable
        label={withColon(i18n.t('txt_direction'), name)}
        onPress={() => handlers.onOpenMap(carPark)}
        style={styles.direction}
      >
        <Image
          source={require('@/assets/images/icon_carpark.png') as ImageSourcePropType}
          style={styles.disc}
        />
      </Touchable>
      <CardBody
        onPress={parkingOffersWebViewUrl ? () => handlers.onOpenOffers(carPark) : undefined}
        style={styles.body}
      >
        <View style={styles.texts}>
          <AppText look="rowTitle">{name}</AppText>
          <PlaceLine text={address} />
        </View>
        <View style={styles.capacity}>
          <CarParkCapacity carPark={carPark} />
          <View style={styles.chargerRoom} />
        </View>
      </CardBody>
      {evChargeAvailable && (
        <Touchable
          label={withColon(i18n.t('txt_ev_charge'), name)}
          onPress={() => handlers.onOpenEvCharger(carPark)}
          style={styles.charger}
        >
          <View style={styles.chargerPill}>
            <AppText look="caption" style={styles.chargerLabel}>
              {i18n.t('txt_ev_charge')}
            </AppText>
          </View>
        </Touchable>
      )}
    </View>
  )
}

const CAPACITY_WIDTH = 108
const PILL_HEIGHT = 32
const TARGET_HEIGHT = 44

const styles = StyleSheet.create({
  row: { minHeight: 90, flexDirection: 'row', paddingHorizontal: 16 },
  awaited: { minHeight: 90, alignItems: 'center', justifyContent: 'center' },
  direction: { justifyContent: 'center', paddingRight: 12 },
  disc: { width: 48, height: 48 },
  body: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  texts: { flex: 1, gap: 2 },
  capacity: { width: CAPACITY_WIDTH, gap: 8 },
  // Space for the button, which may appear later. It lies over the row, as buttons can't contain others.
  chargerRoom: { height: PILL_HEIGHT },
  charger: {
    position: 'absolute',
    right: 16,
    top: '50%',
    width: CAPACITY_WIDTH,
    height: TARGET_HEIGHT,
    marginTop: -6,
    justifyContent: 'center',
    borderRadius: radii.round,
  },
  chargerPill: {
    height: PILL_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.round,
    backgroundColor: '#EFEBE4',
  },
  chargerLabel: { color: colors.text },
})
