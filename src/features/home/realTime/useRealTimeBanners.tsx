import type { ReactElement } from 'react'

/** A page of the carousel: all that is going on of one kind. */
export type RealTimeBannerPage = {
  /** The mall that was selected; 1 stands for all malls. */
  mallId: number
  realTimeBannerComponent: ReactElement
}

type RealTimeBanners = {
  /** The pages for the selected mall. While the services are asked again, the last ones stay. */
  realTimeBannerContent: RealTimeBannerPage[]
  /** Asks for everything that the banners tell: whenever the home page comes to the front, or another mall. */
  fetchRTB: (mallId: number) => void
  /** Opens the cards of the page at which the carousel has come to rest. */
  updateRealTimeBannerContent: (currentIndex: number) => void
}

/** What `RealTimeBanners` shows, which is all that the home page has to place. */
export function useRealTimeBanners(): RealTimeBanners {
  return {
    realTimeBannerContent: [],
    fetchRTB: () => {},
    updateRealTimeBannerContent: () => {},
  }
}
