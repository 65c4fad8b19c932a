import { useState } from 'react'
import { store } from '@/core/state'
import { requestFeed } from '@/features/home/screen/requests/feedRequests'

/** The selected tab, which stays when another mall is chosen. */
export function useSectionTabs() {
  const [selectedIndex, onSelect] = useState(0)
  return {
    selectedIndex,
    onSelect,
    // Also repeats other failed requests, which have no button of their own.
    onRetry: () => requestFeed(store.getState().details.selectedMall),
  }
}
