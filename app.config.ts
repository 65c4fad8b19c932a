import type { ExpoConfig } from 'expo/config'
import packageFile from './package.json'
import { readSettings } from './scripts/settings'

// Metro's types make process.env a record of anything.
const environment: Record<string, string | undefined> = process.env

const settings = readSettings(environment)

const locationReason = 'Your location finds the malls, offers and restaurants near you.'
const cameraReason = 'The camera photographs your receipts, and reads QR codes at events and shops.'
const photosReason = 'Photos of your receipts earn you points.'

const config: ExpoConfig = {
  name: 'The Vantor',
  slug: 'qelo-vantor',
  scheme: 'dizeveredid',
  version: packageFile.version,
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  backgroundColor: '#FFFFFF',
  icon: './src/assets/app/icon.png',
  assetBundlePatterns: ['src/assets/**/*'],
  ios: {
    bundleIdentifier: 'com.qelo.vantor',
    // WeChat returns by a link whose scheme is the app's id there.
    scheme: settings.WECHAT_APP_ID || undefined,
    supportsTablet: false,
    infoPlist: {
      UIBackgroundModes: ['remote-notification'],
    },
  },
  android: {
    package: 'com.qelo.vantor',
    // Partners write it so, and Android alone minds the case.
    scheme: 'dizeVEREdid',
    // To draw over other apps is for the tools of debug builds, which declare it themselves.
    // The calendar's own form takes new entries without any, and newer systems let people choose their
    // photos themselves.
    blockedPermissions: [
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.READ_CALENDAR',
      'android.permission.WRITE_CALENDAR',
      'android.permission.READ_MEDIA_VISUAL_USER_SELECTED',
    ],
    adaptiveIcon: {
      foregroundImage: './src/assets/app/adaptive-foreground.png',
      backgroundImage: './src/assets/app/adaptive-background.png',
      monochromeImage: './src/assets/app/adaptive-monochrome.png',
    },
  },
  web: { bundler: 'metro', output: 'single', favicon: './src/assets/app/favicon.png' },
  plugins: [
    [
      'expo-splash-screen',
      {
        image: './src/assets/app/splash.png',
        imageWidth: 96,
        resizeMode: 'contain',
        backgroundColor: '#2A1710',
      },
    ],
    [
      'expo-notifications',
      { icon: './src/assets/app/notification.png', color: '#C9AC7D', defaultChannel: 'inbox' },
    ],
    './scripts/withLargeNotificationIcon',
    ['expo-local-authentication', { faceIDPermission: 'Face ID logs you in without a password.' }],
    ['expo-location', { locationWhenInUsePermission: locationReason }],
    [
      'expo-camera',
      {
        cameraPermission: cameraReason,
        microphonePermission: false,
        recordAudioAndroid: false,
      },
    ],
    [
      'expo-image-picker',
      {
        cameraPermission: cameraReason,
        photosPermission: photosReason,
        microphonePermission: false,
      },
    ],
    [
      'expo-media-library',
      { photosPermission: photosReason, savePhotosPermission: false, granularPermissions: [] },
    ],
    [
      'expo-calendar',
      {
        calendarPermission: 'You can add your events to your calendar.',
        remindersPermission: false,
      },
    ],
    [
      'expo-tracking-transparency',
      { userTrackingPermission: 'This shows you offers that fit what you like.' },
    ],
    [
      'react-native-maps',
      {
        androidGoogleMapsApiKey: settings.GOOGLE_MAPS_ANDROID_KEY,
        iosGoogleMapsApiKey: settings.GOOGLE_MAPS_IOS_KEY,
      },
    ],
    'expo-secure-store',
    'expo-sqlite',
    'expo-font',
    'expo-video',
    'expo-localization',
  ],
  extra: {
    settings,
    backendPort: environment.BACKEND_PORT ?? '8090',
  },
}

export default config
