import { useState } from 'react'
import type { MemberProfile } from '@/core/member/memberReplies'

/** A form's entries: the member's changes, and for the rest what `read` finds in the profile. */
export function useEntries<Entries extends object>(read: (profile: MemberProfile) => Entries) {
  const [changes, setChanges] = useState<Partial<Entries>>({})
  const getEntries = (profile: MemberProfile): Entries => ({ ...read(profile), ...changes })
  const change = (more: Partial<Entries>) => setChanges(known => ({ ...known, ...more }))
  return [getEntries, change] as const
}
