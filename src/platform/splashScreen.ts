import * as SplashScreen from 'expo-splash-screen'

/** The picture that the system shows while the app starts. Browsers have none. */
export const splashScreen = {
  /** Keeps it visible until `hide`. Has to be called before the first rendering. */
  keep(): void {
    void SplashScreen.preventAutoHideAsync()
  },
  hide(): void {
    SplashScreen.hide()
  },
}
