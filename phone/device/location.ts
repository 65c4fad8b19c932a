import { askPermission, permission, readPermission } from './permission'

export const createLocation = () => ({
  permission: permission(),
  /** In the middle of the town; null if the phone cannot find its position. */
  place: { latitude: 22.3, longitude: 114.17 } as { latitude: number; longitude: number } | null,
})

export const locationAnswers = (location: ReturnType<typeof createLocation>) => ({
  expo: {
    ExpoLocation: {
      getForegroundPermissionsAsync: () => readPermission(location.permission),
      requestForegroundPermissionsAsync: () => askPermission(location.permission),
      hasServicesEnabledAsync: async () => true,
      getLastKnownPositionAsync: async () => null,
      async getCurrentPositionAsync() {
        if (location.permission.status !== 'granted' || !location.place)
          throw new Error('Current location is unavailable')
        return { coords: { ...location.place, accuracy: 20 }, timestamp: Date.now() }
      },
    },
  },
})
