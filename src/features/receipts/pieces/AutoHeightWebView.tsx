import { useRef, useState } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { WebView } from '@/platform/webView/WebView'
import type { WebViewHandle, WebViewSource } from '@/platform/webView/webView.types'

type AutoHeightWebViewProps = {
  /** What a screen reader calls the page. */
  label: string
  source: WebViewSource
  style?: StyleProp<ViewStyle>
}

/** Pages for computers would otherwise be too small to read. */
const viewportScript = `(function () {
  var viewport = document.querySelector('meta[name="viewport"]')
  if (viewport) viewport.content = 'width=device-width, initial-scale=1.0'
})();`

/** A web page that is as high as its content, so that it scrolls together with the form. */
export function AutoHeightWebView({ label, source, style }: AutoHeightWebViewProps) {
  const page = useRef<WebViewHandle>(null)
  const [height, setHeight] = useState(1)
  return (
    <WebView
      ref={page}
      label={label}
      source={source}
      style={[style, { height }]}
      scrollEnabled={false}
      onLoadEnd={() => page.current?.runScript(viewportScript)}
      onContentHeight={setHeight}
    />
  )
}
