import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { WebView } from '@/platform/webView/WebView'
import type { WebViewHandle } from '@/platform/webView/webView.types'
import { Spinner } from '@/ui/display/Spinner'
import { TryAgain } from '@/ui/display/TryAgain'
import { useFootInset } from '@/ui/display/useFootInset'
import { WebPageGround } from './WebPageGround'

type SinglePageProps = {
  /** What a screen reader calls the page. */
  label: string
  address?: string
  html?: string
  /** Replaces loading the page again after a failure. */
  onRetry?: () => void
  /** Receives the texts that the page posts. */
  onMessage?: (text: string) => void
}

export function SinglePage({ label, address, html = '', onRetry, onMessage }: SinglePageProps) {
  const footInset = useFootInset()
  const webView = useRef<WebViewHandle>(null)
  const [isLoading, setIsLoading] = useState(true)
  return (
    <WebPageGround style={{ paddingBottom: footInset }}>
      <WebView
        ref={webView}
        label={label}
        source={address ? { uri: address } : { html }}
        style={styles.page}
        failureView={<TryAgain onRetry={onRetry ?? (() => webView.current?.reload())} />}
        onLoadEnd={() => setIsLoading(false)}
        onMessage={onMessage}
      />
      {isLoading && (
        <View style={styles.loading}>
          <Spinner />
        </View>
      )}
    </WebPageGround>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  loading: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
})
