import { useCallback } from 'react'
import { useAppDispatch } from '@/core/state'
import { useSteady } from '@/core/useSteady'
import { actionCreators } from '../state/diningActions'
import type { RowHandlers } from './VittlyItem'

/** What a list answers to its rows, the same for every drawing: they are drawn anew only for their shops. */
export function useRowHandlers(given: Omit<RowHandlers, 'onToggleBookmark'>): RowHandlers {
  const dispatch = useAppDispatch()
  return {
    onToggleBookmark: useCallback(
      shop => void dispatch(actionCreators.toggleBookmark(shop)),
      [dispatch],
    ),
    onPressVittlyTicket: useSteady(given.onPressVittlyTicket),
    onPressVittlyBooking: useSteady(given.onPressVittlyBooking),
    onPressVittlyDirectory: useSteady(given.onPressVittlyDirectory),
    onPressShopingItem: useSteady(given.onPressShopingItem),
    logAdobeTrack: useSteady(given.logAdobeTrack),
    logAdobeTrackBookMark: useSteady(given.logAdobeTrackBookMark),
  }
}
