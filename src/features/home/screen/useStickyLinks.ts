import { useRef, useState } from 'react'
import type { LayoutChangeEvent, View } from 'react-native'
import { areLinksOnTop } from './stickyLinks'

/**
 * The quick links of one mall shrink to a single row once they stick to the top of the page. What they
 * give up stays free under them: the page would else jump.
 */
export function useStickyLinks(page: Parameters<typeof areLinksOnTop>[1]) {
  const block = useRef<View>(null)
  const [isOnTop, setIsOnTop] = useState(false)
  const [wholeHeight, setWholeHeight] = useState(0)
  const [height, setHeight] = useState(0)
  const isSmall = isOnTop || !page.hasCampaign

  return {
    block,
    isSmall,
    freeHeight: isOnTop ? Math.max(0, wholeHeight - height) : 0,
    followScroll: () =>
      block.current?.measureInWindow((_x, y) => setIsOnTop(areLinksOnTop(y, page))),
    followLayout({ nativeEvent }: LayoutChangeEvent) {
      setHeight(nativeEvent.layout.height)
      if (!isSmall) setWholeHeight(nativeEvent.layout.height)
    },
  }
}
