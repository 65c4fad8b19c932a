import Constants from 'expo-constants'

export const appPackageInfo = { version: Constants.expoConfig?.version ?? '' }
