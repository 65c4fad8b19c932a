import { useAppSelector } from '@/core/state'
import { useLastLoaded } from '@/core/useLastLoaded'

/**
 * The member's profile for display; null for a guest. While a new one is loaded, the old one is returned, so
 * that pages for members stay as they are.
 */
export function useShownProfile() {
  const { memberProfile, isLoading, error } = useAppSelector(state => state.memberProfile)
  return useLastLoaded(memberProfile, isLoading || Boolean(error))
}
