import * as Application from 'expo-application'
import Constants from 'expo-constants'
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
  /** How its web pages name it to their servers. */
  userAgent(): Promise<string>
  /** Follows the person from app to app. `NO_ADVERTISING_ID` where there is none or they object. */
  advertisingId(): Promise<string>
}

/** For a phone that can't open a web page at the moment. */
const plainUserAgent = `Mozilla/5.0 (${Platform.OS} ${ExpoDevice.osVersion}; ${ExpoDevice.modelName})`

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
  async userAgent() {
    const found = await Constants.getWebViewUserAgentAsync().catch(() => null)
    return found || plainUserAgent
  },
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
