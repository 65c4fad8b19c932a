import { useIsFocused } from '@react-navigation/native'
import { type ReactElement, useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ImageCarousel, type ImageCarouselHandle, type Slide } from '@/ui/pictures/ImageCarousel'
import { usePieces } from '@/ui/pieces'

type RealTimeBannerCarouselProps<Page> = {
  pages: readonly Page[]
  renderPage: (page: Page, isCurrent: boolean) => ReactElement
}

/** An endless carousel. The visible page stays visible when others are added before it. */
export function RealTimeBannerCarousel<Page extends { type: string }>({
  pages,
  renderPage,
}: RealTimeBannerCarouselProps<Page>) {
  const carousel = useRef<ImageCarouselHandle>(null)
  const [active, setActive] = useState({ index: 0, type: pages[0]?.type })
  const isInFront = useIsFocused()
  const place = pages.findIndex(({ type }) => type === active.type)
  const current = place < 0 ? Math.min(active.index, pages.length - 1) : place
  const hasMoved = place !== active.index
  useEffect(() => {
    if (hasMoved) carousel.current?.resetIndex(current)
  }, [hasMoved, current])
  const [pieces, renderPiece] = usePieces(pages, ({ item, index }: Slide<Page>) => (
    <View style={styles.page}>{renderPage(item, index === current)}</View>
  ))
  return (
    <ImageCarousel
      ref={carousel}
      data={pieces}
      renderItem={renderPiece}
      autoplay={isInFront}
      onSnapToItem={index => setActive({ index, type: pages[index]?.type })}
      firstDelay={1000}
      interval={5000}
      hasDots={pages.length > 1}
      hasDotsBelow
      paginationStyle={styles.dots}
    />
  )
}

const styles = StyleSheet.create({
  // All pages are as high as the highest. The dots always have their space, so that nothing moves.
  page: { flexGrow: 1, justifyContent: 'flex-end', paddingTop: 8, paddingBottom: 32 },
  dots: { marginTop: -32, marginBottom: 2 },
})
