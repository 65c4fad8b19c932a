import { useAppSelector } from '@/core/state'
import { useLastLoaded } from '@/core/useLastLoaded'

/**
 * The member's profile; null for a guest. While it loads anew there is none, and what pages show of a
 * member, or for members alone, stays.
 */
export function useShownProfile() {
  const { memberProfile, isLoading, error } = useAppSelector(state => state.memberProfile)
  return useLastLoaded(memberProfile, isLoading || Boolean(error))
}
