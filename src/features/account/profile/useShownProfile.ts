import { useAppSelector } from '@/core/state'
import { useLastLoaded } from '@/core/useLastLoaded'

/**
 * Null for a guest. While a new profile is loaded, the old one is returned, so that pages stay as they are.
 */
export function useShownProfile() {
  const { memberProfile, isLoading, error } = useAppSelector(state => state.memberProfile)
  return useLastLoaded(memberProfile, isLoading || Boolean(error))
}
