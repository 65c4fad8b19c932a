import { useCallback, useEffect, useRef } from 'react'
import { AppState } from 'react-native'
import type { Mall } from '@/core/database/records'
import { networkDialog } from '@/core/networkAlerts'
import type { FailureReply } from '@/core/requestFailure'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { network } from '@/platform/network'
import { retriveMalls } from '@/ui/mallPicker/mallPickerActions'
import { mallDBHelper } from './mallDBHelper'

/**
 * All malls as they are stored now. While there are none, they are loaded: at once, and again when the
 * shopper asks for it or comes back to the app, perhaps with a better connection.
 */
export function useMallList(fetchParticipatedMalls: boolean): {
  malls: Mall[]
  isLoading: boolean
  loadMissing: () => Promise<void>
} {
  const dispatch = useAppDispatch()
  const { mallsLoading, error } = useAppSelector(state => state.allMallList)
  const hasAsked = useRef(false)

  const loadMissing = useCallback(async () => {
    if (mallDBHelper.getAllMallIdList().length > 0) return
    if (await network.isOnline()) {
      hasAsked.current = true
      dispatch(retriveMalls({ isFetchLocal: false, fetchParticipatedMalls }))
    } else networkDialog()
  }, [dispatch, fetchParticipatedMalls])

  useEffect(() => {
    void loadMissing()
    const returning = AppState.addEventListener('change', state => {
      if (state === 'active') void loadMissing()
    })
    return () => returning.remove()
  }, [loadMissing])

  useEffect(() => {
    if (mallsLoading) return
    const { status } = (error ?? {}) as Partial<FailureReply>
    if (status !== undefined) networkDialog(String(status))
    else if (hasAsked.current && mallDBHelper.getAllMallIdList().length === 0) networkDialog()
  }, [mallsLoading, error])

  return { malls: mallDBHelper.fetchMalls(), isLoading: mallsLoading, loadMissing }
}
