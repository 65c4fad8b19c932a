import { useEffect } from 'react'
import { store } from '@/core/state'
import { actionCreators as diningActions } from '@/features/dining/state/diningActions'
import { actionCreators } from '@/features/home/homeActions'

export function useStartRequests() {
  useEffect(() => {
    if (!store.getState().mallSelection.initialCheck) {
      store.dispatch(actionCreators.doInitialCheck())
    }
    store.dispatch(actionCreators.fetchSettings())
    store.dispatch(diningActions.removeOldRecords())
    store.dispatch(actionCreators.fetchCampaignBubble())
  }, [])
}
