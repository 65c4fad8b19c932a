import { useRef, useState } from 'react'
import { StyleSheet } from 'react-native'
import type { ScreenProps } from '@/core/navigation'
import { isBlankPage } from '@/platform/webView/pageAddress'
import { WebView } from '@/platform/webView/WebView'
import type { WebViewHandle } from '@/platform/webView/webView.types'
import { TryAgain } from '@/ui/display/TryAgain'
import { ScreenContainer } from '@/ui/headers/SafeArea'
import { BrowserFrame } from './BrowserFrame'
import { usePageHeader } from './pageHeader'
import { handlePageMessage } from './pageMessages'
import { getPage } from './pageSource'

declare module '@/core/navigation' {
  interface RouteParams {
    LoginBrowser: {
      webUrl?: string
      title?: string
      scrollEnabled?: boolean
      hideNavHeader?: boolean
    }
  }
}

/** Shows the registration site. Nobody is logged in yet, so its pages get no data of a member. */
export function LoginBrowserScreen({ navigation, route }: ScreenProps<'LoginBrowser'>) {
  const { title = '', scrollEnabled, hideNavHeader } = route.params
  const [source] = useState(() => (route.params.webUrl ? getPage(route.params.webUrl) : null))
  const [isLoading, setIsLoading] = useState(source !== null)
  const [canBack, setCanBack] = useState<boolean>()
  const header = usePageHeader(hideNavHeader)
  const webView = useRef<WebViewHandle>(null)

  function handleMessage(text: string) {
    // Only the visible page may close itself or open another one.
    if (!navigation.isFocused()) return
    handlePageMessage(text, {
      onEvent: ({ eventName }) => {
        if (eventName === 'closeWebView') navigation.goBack()
      },
      onLink: webUrl => navigation.push('LoginBrowser', { webUrl, title }),
    })
  }

  return (
    <ScreenContainer>
      <BrowserFrame
        title={title}
        hasHeader={header.isVisible}
        canBack={canBack}
        isLoading={isLoading}
        isCovered={header.isCovered}
        onBack={() => webView.current?.goBack()}
        onClose={() => navigation.goBack()}
      >
        <WebView
          ref={webView}
          label={title}
          source={source}
          style={styles.page}
          failureView={<TryAgain onRetry={() => webView.current?.reload()} />}
          scrollEnabled={scrollEnabled}
          catchesNewWindows
          onShouldStartLoad={url => {
            header.navigate(url)
            return true
          }}
          onLoadStart={header.startLoading}
          onLoadEnd={() => {
            // On an iPhone, `onNavigationStateChange` is not called again after a failed load.
            setIsLoading(false)
            header.uncover()
          }}
          onNavigationStateChange={page => {
            if (isBlankPage(page.url)) return
            setIsLoading(page.isLoading)
            setCanBack(page.canGoBack)
          }}
          onMessage={handleMessage}
        />
      </BrowserFrame>
    </ScreenContainer>
  )
}

const styles = StyleSheet.create({ page: { flex: 1 } })
