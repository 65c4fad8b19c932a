import * as Application from 'expo-application'
import Constants from 'expo-constants'
import * as ExpoDevice from 'expo-device'
import * as Tracking from 'expo-tracking-transparency'
import { Platform } from 'react-native'
import { NO_ADVERTISING_ID } from './noAdvertisingId'

export type Device = {
  /** Identifies this installation of the app; empty if the system can't tell it. */
  uniqueId(): Promise<string>
  /** "iPhone14,2", or brand and model as in "Google-Pixel 8". */
  model: string
  systemVersion: string
  /** The user agent that its web pages send to servers. */
  userAgent(): Promise<string>
  /** Identifies the person across apps. `NO_ADVERTISING_ID` if there is none or the person has refused. */
  advertisingId(): Promise<string>
}

/** For a phone that can't open a web page at the moment, which is needed to read the real one. */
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
      // The system asks the person only once, and remembers the answer.
      await Tracking.requestTrackingPermissionsAsync()
      return (await Tracking.getAdvertisingIdAsync()) ?? NO_ADVERTISING_ID
    } catch {
      // Phones without Google's services have none.
      return NO_ADVERTISING_ID
    }
  },
}
