import { useState } from 'react'
import { store } from '@/core/state'
import { trackVisitClick } from '@/features/home/homeTracking'
import { mallDBHelper } from '@/features/malls/records/mallDBHelper'
import { getMallIds, requestLists } from './feedRequests'

const tabNames = ['Offers', 'Shops', 'Experience'] as const

/** The tab that is open, for as long as the page is; another choice of a mall keeps it. */
export function useSectionTabs() {
  const [selectedIndex, setSelectedIndex] = useState(0)
  const [cinemas] = useState(() => mallDBHelper.fetchMallsWithMovies())
  return {
    selectedIndex,
    cinemas,
    onSelect(index: number) {
      setSelectedIndex(index)
      void trackVisitClick('HOME_sticky_tab', { 'content.stickyTabName': tabNames[index] })
    },
    onRetry: () => requestLists(getMallIds(store.getState().details.selectedMall)),
  }
}
