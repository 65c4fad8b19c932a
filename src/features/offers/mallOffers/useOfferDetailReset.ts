import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { useAppDispatch } from '@/core/state'
import { actionCreators } from './offerDetailActions'

/** Forgets an offer after the return from it, so that the next page does not begin with it. */
export function useOfferDetailReset() {
  const dispatch = useAppDispatch()
  useFocusEffect(
    useCallback(() => void dispatch(actionCreators.requestOfferDetailReset()), [dispatch]),
  )
}
