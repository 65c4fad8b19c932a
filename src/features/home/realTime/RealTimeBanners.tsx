import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { useAppSelector } from '@/core/state'
import { RealTimeBannerCarousel } from './RealTimeBannerCarousel'
import { useRealTimeBanners } from './useRealTimeBanners'

/**
 * What is going on for the member in the selected mall, or in all malls. It asks by itself whenever
 * the home page comes to the front and when another mall is chosen, and is nothing while nothing is on.
 */
export function RealTimeBanners() {
  const selectedMall = useAppSelector(state => state.details.selectedMall)
  const { realTimeBannerContent, fetchRTB, updateRealTimeBannerContent } = useRealTimeBanners()
  useFocusEffect(useCallback(() => fetchRTB(selectedMall), [fetchRTB, selectedMall]))

  if (realTimeBannerContent.length === 0) return null
  return (
    <RealTimeBannerCarousel
      realTimeBannerComponent={realTimeBannerContent}
      onChangePage={updateRealTimeBannerContent}
    />
  )
}
