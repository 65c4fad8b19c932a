import { useState } from 'react'
import { store } from '@/core/state'
import { requestFeed } from '@/features/home/screen/requests/feedRequests'

/** The tab that is open, for as long as the page is; another choice of a mall keeps it. */
export function useSectionTabs() {
  const [selectedIndex, onSelect] = useState(0)
  return {
    selectedIndex,
    onSelect,
    // The banners may have failed with the lists, and have no button of their own.
    onRetry: () => requestFeed(store.getState().details.selectedMall),
  }
}
