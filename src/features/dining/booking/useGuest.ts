import { useState } from 'react'
import { useAppSelector } from '@/core/state'
import { DINING_BOOK_TABLE_SCREEN } from '@/features/malls/partner/partnerAddresses'
import { DiningReservationHelper } from '../records/diningReservationHelper'
import { getAutoFilledUserInfo } from '../texts/diningUtil'

export type Guest = ReturnType<typeof getAutoFilledUserInfo>

/** The last record, if it says who the guest was: without a login one queues without a name. */
function findLatest() {
  const latest = DiningReservationHelper.getLatestDiningSubmitRecord()
  return latest?.name || latest?.phoneNum ? latest : null
}

/**
 * For whom the table is: as the guest said last or, before the first time, as the member's profile
 * says, which may come after the form has opened. What is typed stays.
 */
export function useGuest() {
  const [latest] = useState(findLatest)
  const [typed, setTyped] = useState<Partial<Guest>>({})
  const profile = useAppSelector(state => state.memberProfile.memberProfile)
  const language = useAppSelector(({ settings }) => settings.language)
  const known = getAutoFilledUserInfo(latest, profile, language, DINING_BOOK_TABLE_SCREEN)
  const change = (changes: Partial<Guest>) => setTyped({ ...typed, ...changes })
  return [{ ...known, ...typed }, change] as const
}
