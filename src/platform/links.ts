import { Linking } from 'react-native'

export type Links = {
  /** Whether the device has an app for this address. */
  canOpen(url: string): Promise<boolean>
  /** Hands the address to the system, which brings a link of the app's own scheme back to the app. */
  open(url: string): Promise<void>
  /** The app's own page in the system settings. */
  openAppSettings(): Promise<void>
  /** The link that started the app. */
  getInitialUrl(): Promise<string | null>
  /** Links that arrive while the app runs. Answers how to stop. */
  subscribe(listener: (url: string) => void): () => void
}

export const links: Links = {
  canOpen: url => Linking.canOpenURL(url),
  open: async url => void (await Linking.openURL(url)),
  openAppSettings: () => Linking.openSettings(),
  getInitialUrl: () => Linking.getInitialURL(),
  subscribe(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url))
    return () => subscription.remove()
  },
}
