import { useState } from 'react'
import { store } from '@/core/state'
import { requestFeed, requestMissing } from '@/features/home/screen/requests/feedRequests'

/** The tab that is open, for as long as the page is; another choice of a mall keeps it. */
export function useSectionTabs() {
  const [selectedIndex, onSelect] = useState(0)
  return {
    selectedIndex,
    onSelect,
    // What has failed with the lists has no button of its own.
    onRetry() {
      requestFeed(store.getState().details.selectedMall)
      requestMissing()
    },
  }
}
