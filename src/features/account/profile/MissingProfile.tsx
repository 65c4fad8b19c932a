import { getRefusalText } from '@/core/requests/refusalText'
import { useAppSelector } from '@/core/state'
import { ListSpinner } from '@/ui/display/Spinner'
import { TryAgain } from '@/ui/display/TryAgain'
import { loadMember } from './loadMember'

/** Replaces what needs the member's profile until it is loaded. */
export function MissingProfile() {
  const { isLoading, error } = useAppSelector(state => state.memberProfile)
  if (isLoading || !error) return <ListSpinner />
  return <TryAgain text={getRefusalText(error)} onRetry={() => void loadMember()} />
}
