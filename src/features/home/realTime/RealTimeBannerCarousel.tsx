import { useIsFocused } from '@react-navigation/native'
import { type ReactElement, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ImageCarousel, type Slide } from '@/ui/pictures/ImageCarousel'
import { usePieces } from '@/ui/pieces'

type RealTimeBannerCarouselProps<Page> = {
  pages: readonly Page[]
  renderPage: (page: Page, isCurrent: boolean) => ReactElement
}

/** Goes round its pages, and tells each whether it is the one at rest. */
export function RealTimeBannerCarousel<Page>({
  pages,
  renderPage,
}: RealTimeBannerCarouselProps<Page>) {
  const [activeBannerIndex, setActiveBannerIndex] = useState(0)
  const isInFront = useIsFocused()
  const current = Math.min(activeBannerIndex, pages.length - 1)
  const [pieces, renderPiece] = usePieces(pages, ({ item, index }: Slide<Page>) => (
    <View style={styles.page}>{renderPage(item, index === current)}</View>
  ))
  return (
    <ImageCarousel
      data={pieces}
      renderItem={renderPiece}
      autoplay={isInFront}
      onSnapToItem={setActiveBannerIndex}
      firstDelay={1000}
      interval={5000}
      hasDotsBelow
      paginationStyle={styles.dots}
    />
  )
}

const styles = StyleSheet.create({
  // As high as the highest one, with its cards at the foot and room for their shadows.
  page: { flexGrow: 1, justifyContent: 'flex-end', paddingTop: 8, paddingBottom: 20 },
  dots: { marginTop: -20, marginBottom: 12 },
})
