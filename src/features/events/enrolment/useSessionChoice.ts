import { useState } from 'react'
import { getDateLabel } from '@/core/values/dates'
import { type EventSession, getEventSessionList } from '@/features/events/eventHelpers'
import type { PremiumEvent } from '@/features/events/records/eventRecords'

const dayOf = ({ startTime }: EventSession) => getDateLabel(startTime, 'YYYY-MM-DD')

/** The day and the time at which a member would like to come; the first ones until they choose. */
export function useSessionChoice(event: PremiumEvent) {
  const [chosenId, setChosenId] = useState<EventSession['eventSessionId']>()
  const sessions = getEventSessionList(event)
  const session = sessions.find(one => one.eventSessionId === chosenId) ?? sessions[0]
  const day = session && dayOf(session)
  return {
    /** In the order of the sessions, which need not be that of the calendar. */
    days: [...new Set(sessions.map(dayOf))],
    day,
    chooseDay: (chosen?: string) =>
      setChosenId(sessions.find(one => dayOf(one) === chosen)?.eventSessionId),
    sessionsOfDay: sessions.filter(one => dayOf(one) === day),
    session,
    chooseSession: setChosenId,
  }
}
