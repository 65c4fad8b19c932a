import Constants from 'expo-constants'

/** What the app knows of its own package. */
export const appPackageInfo = { version: Constants.expoConfig?.version ?? '' }
