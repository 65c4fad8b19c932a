import { useEffect, useState } from 'react'
import { Platform, StyleSheet, View } from 'react-native'
import { links } from '@/platform/links'
import { WebView } from '@/platform/webView/WebView'
import { findPageFaces, getPageFaces } from '@/ui/fonts'
import { toPage } from './htmlPage'

type HtmlContentViewProps = {
  /** An HTML fragment, such as terms and descriptions from a service. */
  content?: string
  zoomable?: boolean
  /** Handles a tap on any link, which otherwise opens outside the app. */
  onPressLink?: () => void
}

// Without this delay, the other app would open before the tap has ended.
const LINK_DELAY = 100

/** The heights of the texts shown so far, which have their full height at once when they are opened again. */
const heights = new Map<string, number>()

// Loads the typeface before the first text needs it.
void getPageFaces()

/** A service's HTML at the height of its content. Its links open outside the app. */
export function HtmlContentView({
  content = '',
  zoomable = Platform.OS === 'ios',
  onPressLink,
}: HtmlContentViewProps) {
  const [told, setTold] = useState<{ content: string; height: number }>()
  const [faces, setFaces] = useState(findPageFaces)
  useEffect(() => void getPageFaces().then(setFaces), [])
  if (!content || faces === undefined) return null
  const height =
    told?.content === content ? told.height : (heights.get(content) ?? told?.height ?? 1)

  function followLink(url: string): boolean {
    const openOutside = () => void links.open(url).catch(() => undefined)
    setTimeout(onPressLink ?? openOutside, LINK_DELAY)
    return false
  }

  function keepHeight(newHeight: number) {
    heights.set(content, newHeight)
    setTold({ content, height: newHeight })
  }

  return (
    <View style={styles.row}>
      <WebView
        label={getFirstWords(content)}
        source={{ html: toPage(content, faces, zoomable) }}
        style={[styles.page, { height }]}
        scrollEnabled={false}
        onShouldStartLoad={followLink}
        onContentHeight={keepHeight}
      />
    </View>
  )
}

/** A screen reader calls the text by its first words. */
const getFirstWords = (fragment: string) =>
  fragment
    .replace(/<[^>]*>/g, ' ')
    .trim()
    .split(/\s+/)
    .slice(0, 6)
    .join(' ')

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  page: { flex: 1 },
})
