import { ImageCarousel } from '@/ui/pictures/ImageCarousel'
import type { RealTimeBannerPage } from './useRealTimeBanners'

type RealTimeBannerCarouselProps = {
  realTimeBannerComponent: readonly RealTimeBannerPage[]
  /** Told when a page has come to rest. */
  onChangePage: (index: number) => void
}

/** Goes round what `useRealTimeBanners` has found. */
export function RealTimeBannerCarousel({
  realTimeBannerComponent,
  onChangePage,
}: RealTimeBannerCarouselProps) {
  return (
    <ImageCarousel
      data={realTimeBannerComponent}
      renderItem={({ item }) => item.realTimeBannerComponent}
      onSnapToItem={onChangePage}
      hasDotsBelow
    />
  )
}
