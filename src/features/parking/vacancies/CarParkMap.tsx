import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { useScreenWidth } from '@/core/screen'
import { PinMap } from '@/platform/map/PinMap'
import type { MapPin, PinMapHandle } from '@/platform/map/pinMap.types'
import { controlLabel } from '@/ui/controlLabels'
import { AppText } from '@/ui/display/AppText'
import { colors } from '@/ui/theme'
import { CarParkCallout, DirectionDisc } from './CarParkCallout'
import type { CarParkRow } from './carParkRow'

const HEIGHT = 350
/** The height of the visible area in degrees: a walk of about twenty minutes. */
const SPAN = 0.02
/** In degrees: the pin is this far below the centre, to leave room for its callout. */
const CALLOUT_ROOM = 0.0045
/** In milliseconds, until a new map opens the callout of the first car park. */
const CALLOUT_DELAY = 1000

type CarParkMapProps = {
  /** Must not be empty. */
  carParks: readonly CarParkRow[]
  onOpenOffers: (carPark: CarParkRow) => void
  onOpenMap: (carPark: CarParkRow) => void
}

export function CarParkMap({ carParks, onOpenOffers, onOpenMap }: CarParkMapProps) {
  const width = useScreenWidth()
  const map = useRef<PinMapHandle>(null)
  const [activeId, setActiveId] = useState<number>()
  const [isReady, setIsReady] = useState(false)
  // By default the first one, which may change until all positions are known.
  const active = carParks.find(({ id }) => id === activeId) ?? carParks[0]

  const showActive = useEffectEvent(() => {
    if (!active) return
    setActiveId(active.id)
    map.current?.openCallout(active.id)
  })
  useEffect(() => {
    if (!isReady) return
    const timer = setTimeout(() => showActive(), CALLOUT_DELAY)
    return () => clearTimeout(timer)
  }, [isReady])

  if (!active) return null
  const toPin = (carPark: CarParkRow): MapPin => ({
    id: carPark.id,
    latitude: carPark.loc_latitude,
    longitude: carPark.loc_longitude,
    label: carPark.name,
    picture: <Pin text={carPark.carSlots} isActive={carPark === active} />,
    callout: {
      content: <CarParkCallout carPark={carPark} />,
      onPress: carPark.parkingOffersWebViewUrl ? () => onOpenOffers(carPark) : undefined,
      corner: {
        label: i18n.t('txt_direction'),
        picture: <DirectionDisc />,
        onPress: () => onOpenMap(carPark),
      },
    },
  })
  return (
    <View style={styles.map}>
      <PinMap
        ref={map}
        region={{
          latitude: active.loc_latitude + CALLOUT_ROOM,
          longitude: active.loc_longitude,
          latitudeDelta: SPAN,
          longitudeDelta: (SPAN * width) / HEIGHT,
        }}
        pins={carParks.map(toPin)}
        zoomLabels={{ in: controlLabel('zoomIn'), out: controlLabel('zoomOut') }}
        onPinPress={setActiveId}
        onReady={() => setIsReady(true)}
      />
    </View>
  )
}

const goldPin = require('@/assets/images/icon_pin_carpark_gold.png') as ImageSourcePropType
const greyPin = require('@/assets/images/icon_pin_carpark_grey.png') as ImageSourcePropType

const Pin = ({ text, isActive }: { text: string; isActive: boolean }) => (
  <View style={styles.pin}>
    <Image source={isActive ? goldPin : greyPin} style={styles.pinPicture} />
    <AppText look="caption" weight="bold" style={styles.pinText}>
      {text}
    </AppText>
  </View>
)

const styles = StyleSheet.create({
  map: { height: HEIGHT, backgroundColor: '#F1EBDF' },
  pin: { width: 30, height: 30, alignItems: 'center' },
  pinPicture: { position: 'absolute', width: 30, height: 30 },
  // Centred on the round part of the pin.
  pinText: { marginTop: 6, color: colors.surface },
})
