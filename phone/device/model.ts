// The phone's model, and the build of the app that is installed.
import { version } from 'react-native/package.json'
import type { Build } from '../build'

export const window = { width: 390, height: 844 }
export const insets = { top: 24, bottom: 24, left: 0, right: 0 }

const nothing = () => undefined

/** Modules whose functions do nothing and return nothing. */
const quiet = `Appearance BlobModule DevLoadingView DevSettings FileReaderModule FrameRateLogger
  KeyboardObserver LogBox ModalManager Networking RNGestureHandlerModule RNMapsAirModule RNSModule
  SoundManager WebSocketModule`.split(/\s+/)

const constants = (values: object) => ({ '*': nothing, getConstants: () => values })

export function modelAnswers({ platform, isRelease }: Build, config: object) {
  const size = { ...window, scale: 3, fontScale: 1, densityDpi: 420 }
  const [major, minor, patch] = version.split('.').map(Number)
  const system =
    platform === 'ios'
      ? { osVersion: '18.1', interfaceIdiom: 'phone' }
      : { Version: 35, Release: '15', uiMode: 'normal' }

  return {
    native: {
      ...Object.fromEntries(quiet.map(name => [name, { '*': nothing }])),
      PlatformConstants: constants({ reactNativeVersion: { major, minor, patch }, ...system }),
      DeviceInfo: constants({
        Dimensions: {
          window: size,
          screen: size,
          windowPhysicalPixels: size,
          screenPhysicalPixels: size,
        },
      }),
      // A development build loads its code from the machine where the back ends run.
      SourceCode: constants({
        scriptURL: isRelease ? 'file:///app/index.bundle' : 'http://127.0.0.1:8081/index.bundle',
      }),
      I18nManager: constants({ isRTL: false, doLeftAndRightSwapInRTL: true }),
      SettingsManager: constants({ settings: {} }),
      AppState: constants({ initialAppState: 'active' }),
      RNCSafeAreaContext: constants({
        initialWindowMetrics: { insets, frame: { x: 0, y: 0, ...window } },
      }),
    },
    expo: {
      ExponentConstants: {
        manifest: JSON.stringify(config),
        executionEnvironment: 'bare',
        getWebViewUserAgentAsync: async () => 'Mozilla/5.0 (Phone)',
      },
      ExpoApplication: { androidId: 'android-id', getIosIdForVendorAsync: async () => 'vendor-id' },
      ExpoDevice: { brand: 'Maker', modelName: 'Phone', modelId: 'iPhone14,2', osVersion: '15' },
      ExpoCellular: {
        getCarrierNameAsync: async () => 'Carrier',
        getMobileCountryCodeAsync: async () => '454',
      },
      ExpoTrackingTransparency: {
        requestPermissionsAsync: async () => ({ status: 'granted', granted: true }),
        getAdvertisingIdAsync: async () => 'advertising-id',
      },
    },
  }
}
