import * as Location from 'expo-location'
import { Platform } from 'react-native'

export type LocationPermission =
  'notDetermined' | 'restricted' | 'denied' | 'authorizedFine' | 'authorizedWhenInUse'

export type Place = { lat: number; long: number }

/** 2: no position is available, 3: none was found in time. */
class LocationError extends Error {
  constructor(
    readonly code: 2 | 3,
    message: string,
  ) {
    super(message)
  }
}

/** An older position is of little use, as people walk on. */
const OLDEST_PLACE_MS = 5 * 60_000

function toPermission({ status }: Location.LocationPermissionResponse): LocationPermission {
  // Browsers tell the position only to pages from https or localhost, whatever the user allows.
  if (Platform.OS === 'web' && !window.isSecureContext) return 'restricted'
  if (status === Location.PermissionStatus.UNDETERMINED) return 'notDetermined'
  if (status === Location.PermissionStatus.DENIED) {
    // After a backup, Android also tells a new installation of the refusal, although it has never asked.
    return Platform.OS === 'android' ? 'notDetermined' : 'denied'
  }
  return Platform.OS === 'android' ? 'authorizedFine' : 'authorizedWhenInUse'
}

function failAfter(milliseconds: number): { late: Promise<never>; stop: () => void } {
  let timer: ReturnType<typeof setTimeout>
  const late = new Promise<never>((_resolve, reject) => {
    timer = setTimeout(() => reject(new LocationError(3, 'No position in time')), milliseconds)
  })
  return { late, stop: () => clearTimeout(timer) }
}

export const location = {
  async getPermission(): Promise<LocationPermission> {
    return toPermission(await Location.getForegroundPermissionsAsync())
  },
  async requestPermission(): Promise<LocationPermission> {
    return toPermission(await Location.requestForegroundPermissionsAsync())
  },
  areServicesEnabled: (): Promise<boolean> => Location.hasServicesEnabledAsync(),

  /** The latest position. Fails with a `LocationError`. */
  async getCurrentPosition({ timeout }: { timeout: number }): Promise<Place> {
    const { late, stop } = failAfter(timeout)
    const options = { accuracy: Location.Accuracy.Balanced, mayShowUserSettingsDialog: false }
    try {
      const { coords } = await Promise.race([Location.getCurrentPositionAsync(options), late])
      return { lat: coords.latitude, long: coords.longitude }
    } catch (error) {
      // Inside a mall, a new position often takes longer than a list can wait.
      const known = await Location.getLastKnownPositionAsync({ maxAge: OLDEST_PLACE_MS }).catch(
        () => null,
      )
      if (!known) throw error instanceof LocationError ? error : new LocationError(2, String(error))
      return { lat: known.coords.latitude, long: known.coords.longitude }
    } finally {
      stop()
    }
  },
}
