import { act, render, screen } from '@testing-library/react-native'
import { StyleSheet } from 'react-native'
import type { WebViewProps } from '@/platform/webView/webView.types'
import { HtmlContentView } from './HtmlContentView'

const mockPage: { props: WebViewProps } = { props: { label: '', source: null } }
jest.mock('@/platform/webView/WebView', () => ({
  WebView: (props: WebViewProps) => {
    mockPage.props = props
    return null
  },
}))

const getHeight = () => StyleSheet.flatten(mockPage.props.style)?.height
const tellHeight = (height: number) => act(() => mockPage.props.onContentHeight?.(height))

async function show(content: string) {
  render(<HtmlContentView content={content} />)
  await act(async () => {})
}

test('a text that was shown before has its height from the beginning', async () => {
  await show('<p>Terms</p>')
  tellHeight(240)
  screen.rerender(<HtmlContentView content="<p>Others</p>" />)
  tellHeight(90)
  expect(getHeight()).toBe(90)
  screen.unmount()

  await show('<p>Terms</p>')
  expect(getHeight()).toBe(240)
})
