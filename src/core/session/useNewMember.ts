import { useState } from 'react'
import { useAppSelector } from '@/core/state'

/** For content that depends on the member. Loading the same profile again does not count. */
export function useNewMember(onRecognised: () => void) {
  const memberId = useAppSelector(state => state.memberProfile.memberProfile?.content?.memberId)
  const [knownId, setKnownId] = useState(memberId)
  if (memberId && memberId !== knownId) {
    setKnownId(memberId)
    onRecognised()
  }
}
