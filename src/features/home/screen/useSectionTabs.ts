import { useState } from 'react'
import { store } from '@/core/state'
import { getMallIds, requestLists } from './feedRequests'

/** The tab that is open, for as long as the page is; another choice of a mall keeps it. */
export function useSectionTabs() {
  const [selectedIndex, onSelect] = useState(0)
  return {
    selectedIndex,
    onSelect,
    onRetry: () => requestLists(getMallIds(store.getState().details.selectedMall)),
  }
}
