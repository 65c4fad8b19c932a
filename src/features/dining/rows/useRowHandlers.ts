import { useCallback } from 'react'
import { useAppDispatch } from '@/core/state'
import { useSteady } from '@/core/useSteady'
import { actionCreators } from '../state/diningActions'
import type { RowHandlers } from './VittlyItem'

/** The handlers stay the same objects, so that a row renders again only if its shop changes. */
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
