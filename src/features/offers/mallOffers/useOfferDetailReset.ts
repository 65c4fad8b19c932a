import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { useAppDispatch } from '@/core/state'
import { actionCreators } from './offerDetailActions'

/**
 * For lists of offers: after the return from an offer, it is removed from the state, so that the next page
 * does not begin with it.
 */
export function useOfferDetailReset() {
  const dispatch = useAppDispatch()
  useFocusEffect(
    useCallback(() => void dispatch(actionCreators.requestOfferDetailReset()), [dispatch]),
  )
}
