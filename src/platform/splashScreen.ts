import * as SplashScreen from 'expo-splash-screen'

/** The picture that the system shows while the app starts. Browsers have none. */
export const splashScreen = {
  /** Leaves it there until `hide`. Only a call before the first drawing comes in time. */
  keep(): void {
    void SplashScreen.preventAutoHideAsync()
  },
  hide(): void {
    SplashScreen.hide()
  },
}
