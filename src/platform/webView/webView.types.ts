import type { ReactElement, Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

export type WebViewSource =
  | {
      uri: string
      method?: 'GET' | 'POST'
      /** In a browser only the content type of a POST is sent. */
      headers?: Record<string, string>
      body?: string
    }
  | { html: string }

export type WebViewHandle = {
  reload(): void
  goBack(): void
  stopLoading(): void
  /** Runs a script in the page. Does nothing in a browser, where the app has no access to pages. */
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
  /** Replaces a page that could not be loaded. Browsers show their own notice instead. */
  failureView?: ReactElement
  userAgent?: string
  /** Keeps no cookies and no cache. */
  isPrivate?: boolean
  scrollEnabled?: boolean
  /**
   * Suppresses the page's own alerts. The address of a link that would open a new window is posted as a
   * message instead.
   */
  catchesNewWindows?: boolean
  /** Called before each navigation of the page; return false to prevent it. */
  onShouldStartLoad?: (url: string) => boolean
  onLoadStart?: (url: string) => void
  onLoadEnd?: (url: string) => void
  /** Called when `failureView` is shown. */
  onLoadFailure?: () => void
  onNavigationStateChange?: (navigation: WebNavigation) => void
  /** Called with a text that the page has posted, and the address of that page. */
  onMessage?: (text: string, pageUrl: string) => void
  /** Called with the height of an `html` source, at first and whenever it changes. */
  onContentHeight?: (height: number) => void
}
