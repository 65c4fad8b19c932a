import * as Application from 'expo-application'
import * as ExpoDevice from 'expo-device'
import * as Tracking from 'expo-tracking-transparency'
import { Platform } from 'react-native'
import { NO_ADVERTISING_ID } from './noAdvertisingId'

export type Device = {
  /** Names this installation of the app; empty while the system can't tell it. */
  uniqueId(): Promise<string>
  /** "iPhone14,2", or brand and model as in "Google-Pixel 8". */
  model: string
  systemVersion: string
  /** Follows the person from app to app. `NO_ADVERTISING_ID` where there is none or they object. */
  advertisingId(): Promise<string>
}

export const device: Device = {
  async uniqueId() {
    if (Platform.OS === 'android') return Application.getAndroidId()
    return (await Application.getIosIdForVendorAsync()) ?? ''
  },
  model:
    Platform.OS === 'ios'
      ? String(ExpoDevice.modelId)
      : `${ExpoDevice.brand}-${ExpoDevice.modelName}`,
  systemVersion: ExpoDevice.osVersion ?? '',
  async advertisingId() {
    try {
      // The system asks the person once, and answers by itself afterwards.
      await Tracking.requestTrackingPermissionsAsync()
      return Tracking.getAdvertisingId() ?? NO_ADVERTISING_ID
    } catch {
      // Phones without Google's services have none.
      return NO_ADVERTISING_ID
    }
  },
}
