import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react'
import { Platform, StyleSheet, View } from 'react-native'
import type * as Maps from 'react-native-maps'
import { writtenSettings } from '../buildExtra'
import type { MapPin, PinMapProps } from './pinMap.types'
import { useLibrary } from './useLibrary'

/** An iPhone's app has Google's maps only if it was built with a key for them, else Apple's. */
const hasGoogleMaps = () =>
  Platform.OS === 'android' || Boolean(writtenSettings.GOOGLE_MAPS_IOS_KEY)

/** Android has Google's maps alone, and ends an app that shows one without a key. */
export const canShowMap = () =>
  Platform.OS === 'ios' || Boolean(writtenSettings.GOOGLE_MAPS_ANDROID_KEY)

/** A map with pins, over the whole of the view that holds it. */
export function PinMap({ ref, region, pins, onPinPress, onReady }: PinMapProps) {
  const library = useLibrary(() => import('react-native-maps'))
  const map = useRef<Maps.default>(null)
  const markers = useRef(new Map<number, Maps.MapMarker>())
  useImperativeHandle(ref, () => ({
    openCallout: id => markers.current.get(id)?.showCallout(),
  }))

  const { latitude, longitude } = region
  const move = useEffectEvent(() => map.current?.animateToRegion(region))
  useEffect(() => move(), [latitude, longitude])

  if (!library) return null
  const { default: NativeMap, Marker, PROVIDER_GOOGLE } = library
  return (
    <NativeMap
      ref={map}
      provider={hasGoogleMaps() ? PROVIDER_GOOGLE : undefined}
      initialRegion={region}
      // The region follows the pins already.
      moveOnMarkerPress={false}
      toolbarEnabled={false}
      onMapReady={onReady}
      style={StyleSheet.absoluteFill}
    >
      {pins.map(pin => (
        <Marker
          key={pin.id}
          ref={marker => {
            if (marker) markers.current.set(pin.id, marker)
            else markers.current.delete(pin.id)
          }}
          // Nothing else of the pin: Android's side ends the page over an element of React.
          coordinate={{ latitude: pin.latitude, longitude: pin.longitude }}
          anchor={{ x: 0.5, y: 1 }}
          accessibilityLabel={pin.label}
          onPress={() => onPinPress(pin.id)}
        >
          <View style={styles.pin}>{pin.picture}</View>
          <PinCallout library={library} {...pin.callout} />
        </Marker>
      ))}
    </NativeMap>
  )
}

type PinCalloutProps = MapPin['callout'] & { library: typeof Maps }

function PinCallout({ library, content, onPress, corner }: PinCalloutProps) {
  const { Callout, CalloutSubview } = library
  if (Platform.OS === 'android') {
    // The library draws no CalloutSubview there, nor anything in it.
    return (
      <Callout tooltip onPress={corner.onPress}>
        <View style={styles.callout}>
          {content}
          <View style={styles.corner}>{corner.picture}</View>
        </View>
      </Callout>
    )
  }
  return (
    <Callout tooltip>
      <View style={styles.callout}>
        <CalloutSubview onPress={onPress}>{content}</CalloutSubview>
        <CalloutSubview
          accessibilityLabel={corner.label}
          onPress={corner.onPress}
          style={styles.corner}
        >
          {corner.picture}
        </CalloutSubview>
      </View>
    </Callout>
  )
}

const styles = StyleSheet.create({
  // Nothing outside the bubble's own frame is drawn, and the corner's button reaches over its edge.
  callout: { paddingTop: 18, paddingHorizontal: 16 },
  // A margin that answers to a finger as well.
  corner: { position: 'absolute', top: 0, right: 0, padding: 6 },
  pin: { minWidth: 44, alignItems: 'center' },
})
