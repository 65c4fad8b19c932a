import { useState } from 'react'
import { useAppSelector } from '@/core/state'

/**
 * Calls back when a member is recognised after the page has opened, for what depends on who asks. A
 * profile that is loaded anew is no new member.
 */
export function useNewMember(onRecognised: () => void) {
  const memberId = useAppSelector(state => state.memberProfile.memberProfile?.content?.memberId)
  const [knownId, setKnownId] = useState(memberId)
  if (memberId && memberId !== knownId) {
    setKnownId(memberId)
    onRecognised()
  }
}
