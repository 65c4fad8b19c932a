import { useNavigation } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import type { ScreenProps } from '@/core/navigation'
import { trackVisitClick } from '@/core/reports/visitTracking'
import { diningTabs } from '@/features/dining/diningTabs'
import { ParkingVacancyBanner } from './ParkingVacancyBanner'
import { RealTimeBannerCard } from './RealTimeBannerCard'
import { RealTimeBannerCarousel } from './RealTimeBannerCarousel'
import {
  REAL_TIME_BANNER_BOOKING,
  REAL_TIME_BANNER_FOOD_ORDERING,
  REAL_TIME_BANNER_PARKING_CAR,
  REAL_TIME_BANNER_QUEUING,
  type RealTimeBannerPage,
} from './realTimeBannerContent'
import { useRealTimeBanners } from './useRealTimeBanners'

type Navigation = ScreenProps<'Home'>['navigation']
type Target = {
  bannerType: string
  bannerStatus?: string
  open: (navigation: Navigation) => void
}

const targets: Record<RealTimeBannerPage['type'], Target> = {
  [REAL_TIME_BANNER_FOOD_ORDERING]: {
    bannerType: 'food ordering',
    open: ({ navigate }) =>
      navigate('DiningMainScreen', { tabIndex: diningTabs.PICKUP, isFoodOrderingHistory: true }),
  },
  [REAL_TIME_BANNER_QUEUING]: {
    bannerType: 'queue',
    open: ({ navigate }) => navigate('DiningMainScreen', { tabIndex: diningTabs.MY_RECORDS }),
  },
  vacancy: {
    bannerType: 'parking',
    bannerStatus: 'before-park',
    open: ({ navigate }) => navigate('Parking', { tabIndex: 0 }),
  },
  [REAL_TIME_BANNER_PARKING_CAR]: {
    bannerType: 'parking',
    bannerStatus: 'parking',
    open: ({ navigate }) => navigate('Parking', { tabIndex: 1 }),
  },
  [REAL_TIME_BANNER_BOOKING]: {
    bannerType: 'booking',
    open: ({ navigate }) => navigate('DiningMainScreen', { tabIndex: diningTabs.MY_RECORDS }),
  },
}

function trackBanner({ bannerType, bannerStatus }: Target) {
  void trackVisitClick('HOME_real_time_banner', {
    'content.bannerType': bannerType,
    ...(bannerStatus && { 'content.bannerStatus': bannerStatus }),
  })
}

export function RealTimeBanners() {
  const navigation = useNavigation<Navigation>()
  const pages = useRealTimeBanners()
  if (!pages) return <View style={styles.place} />
  if (pages.length === 0) return null
  return (
    <RealTimeBannerCarousel
      pages={pages}
      renderPage={(page, isCurrent) => {
        const open = () => {
          trackBanner(targets[page.type])
          targets[page.type].open(navigation)
        }
        if (page.type === 'vacancy') {
          return <ParkingVacancyBanner vacancies={page.itemData} goParking={open} />
        }
        return <RealTimeBannerCard page={page} onPressAction={open} isCurrent={isCurrent} />
      }}
    />
  )
}

// The height of one card with the space for the dots.
const styles = StyleSheet.create({ place: { height: 100 } })
