import { useAppSelector } from '@/core/state'
import { useLastLoaded } from '@/core/useLastLoaded'

/** Null for a guest. Returns the old profile while a new one is loaded, so that pages stay as they are. */
export function useShownProfile() {
  const { memberProfile, isLoading, error } = useAppSelector(state => state.memberProfile)
  return useLastLoaded(memberProfile, isLoading || Boolean(error))
}
