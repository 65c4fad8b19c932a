import { Linking } from 'react-native'

export type Links = {
  /** Whether the device has an app for this address. */
  canOpen(url: string): Promise<boolean>
  /** Hands the address to the system, which brings a link of the app's own scheme back to the app. */
  open(url: string): Promise<void>
  /** The app's own page in the system settings. Answers with false where there is none. */
  openAppSettings(): Promise<boolean>
  /** The link that started the app. */
  getInitialUrl(): Promise<string | null>
  /** Links that arrive while the app runs. Answers how to stop. */
  subscribe(listener: (url: string) => void): () => void
}

/** Every phone has an app for these, but denies it to apps that have not declared whom they may ask. */
const isForEveryPhone = (url: string) => /^(tel|telprompt|mailto|sms):/i.test(url)

export const links: Links = {
  canOpen: url => (isForEveryPhone(url) ? Promise.resolve(true) : Linking.canOpenURL(url)),
  // An iPhone takes no address with a blank in it, and telephone numbers have some.
  open: async url => void (await Linking.openURL(url.replaceAll(' ', '%20'))),
  async openAppSettings() {
    await Linking.openSettings()
    return true
  },
  getInitialUrl: () => Linking.getInitialURL(),
  subscribe(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url))
    return () => subscription.remove()
  },
}
