import type { ReactElement, Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

export type WebViewSource =
  | {
      uri: string
      method?: 'GET' | 'POST'
      /** A browser sends none of these but the content type of a POST. */
      headers?: Record<string, string>
      body?: string
    }
  | { html: string }

export type WebViewHandle = {
  reload(): void
  goBack(): void
  stopLoading(): void
  /** Runs a script in the page. In a browser pages are closed to it, and nothing happens. */
  runScript(script: string): void
}

export type WebNavigation = { url: string; isLoading: boolean; canGoBack: boolean }

/**
 * A web page inside the app. Only http and https pages load in it; a link of any other scheme goes
 * to the system, which brings the app's own links back to the app.
 *
 * In a browser the page is an iframe, which hides from the app what happens in it. There the events
 * come from pages that tell the app by themselves, as those of the stand-in do.
 */
export type WebViewProps = {
  ref?: Ref<WebViewHandle>
  /** What a screen reader calls the page. */
  label: string
  source: WebViewSource | null
  style?: StyleProp<ViewStyle>
  /** Takes the place of a page that could not be loaded. A browser has a notice of its own. */
  failureView?: ReactElement
  userAgent?: string
  /** Keeps no cookies and no cache. */
  isPrivate?: boolean
  scrollEnabled?: boolean
  /**
   * Silences the page's own alerts, and posts the address of a link that would open a new window as
   * a message in place of following it.
   */
  catchesNewWindows?: boolean
  /** Asked before each navigation of the page; false keeps it where it is. */
  onShouldStartLoad?: (url: string) => boolean
  onLoadStart?: (url: string) => void
  onLoadEnd?: (url: string) => void
  /** Comes with `failureView`. */
  onLoadFailure?: () => void
  onNavigationStateChange?: (navigation: WebNavigation) => void
  /** A text that the page posted, and the address of that page. */
  onMessage?: (text: string, pageUrl: string) => void
  /** The height of the content of an `html` source, at first and whenever it changes. */
  onContentHeight?: (height: number) => void
}
