import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react'
import { Platform, StyleSheet, View } from 'react-native'
import type * as Maps from 'react-native-maps'
import { writtenSettings } from '../buildExtra'
import type { MapPin, PinMapProps } from './pinMap.types'
import { useLibrary } from './useLibrary'

/** On iPhones Google's maps are only available with a key for them, otherwise Apple's are used. */
const hasGoogleMaps = () =>
  Platform.OS === 'android' || Boolean(writtenSettings.GOOGLE_MAPS_IOS_KEY)

/** Android only has Google's maps, and the app crashes if it shows one without a key. */
export const canShowMap = () =>
  Platform.OS === 'ios' || Boolean(writtenSettings.GOOGLE_MAPS_ANDROID_KEY)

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
      // The region already follows the pins.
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
          // Only pass these fields of the pin: a React element in them would crash the page on Android.
          coordinate={{ latitude: pin.latitude, longitude: pin.longitude }}
          anchor={{ x: 0.5, y: 1 }}
          // Apple's map has no anchor. This is half the height of the car parks' pins.
          centerOffset={{ x: 0, y: -15 }}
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
    // On Android the library does not draw a CalloutSubview, nor anything inside it.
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
  // Only what is inside the bubble's own frame is drawn, and the button extends over its edge.
  callout: { paddingTop: 18, paddingHorizontal: 16 },
  // The padding enlarges the touch area.
  corner: { position: 'absolute', top: 0, right: 0, padding: 6 },
  pin: { minWidth: 44, alignItems: 'center' },
})
