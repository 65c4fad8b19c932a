import { StatusBar } from 'expo-status-bar'
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { WebView } from '@/platform/webView/WebView'
import type { WebViewSource } from '@/platform/webView/webView.types'
import { HeaderTitle } from '@/ui/headers/HeaderTitle'
import { NavHeader } from '@/ui/headers/NavHeader'
import { ScreenContainer } from '@/ui/headers/SafeArea'

type CustomWebViewScreenProps = {
  webUrl?: string
  /** Shown when there is no address. */
  html?: string
  title?: string
  onBack: () => void
  /** A text that the page posted; payment pages post the JSON of their result. */
  onMessageEvent: (text: string) => void
}

/** A titled page of a partner, such as a payment gateway, for the screen that acts on its messages. */
export function CustomWebViewScreen(props: CustomWebViewScreenProps) {
  const { title = '', onBack, onMessageEvent } = props
  const [source] = useState((): WebViewSource | null => {
    if (props.webUrl) return { uri: props.webUrl }
    return props.html ? { html: props.html } : null
  })
  return (
    <ScreenContainer>
      <StatusBar style="dark" />
      <NavHeader
        titleView={<HeaderTitle title={title} />}
        onPressLeftNav={onBack}
        hideRightButton
      />
      <WebView label={title} source={source} style={styles.page} onMessage={onMessageEvent} />
    </ScreenContainer>
  )
}

const styles = StyleSheet.create({ page: { flex: 1 } })
