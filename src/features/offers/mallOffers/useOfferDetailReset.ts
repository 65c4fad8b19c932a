import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { useAppDispatch } from '@/core/state'
import { actionCreators } from './offerDetailActions'

/** For lists of offers: whoever is back on one has left the offer, and the next page opens without it. */
export function useOfferDetailReset() {
  const dispatch = useAppDispatch()
  useFocusEffect(
    useCallback(() => void dispatch(actionCreators.requestOfferDetailReset()), [dispatch]),
  )
}
