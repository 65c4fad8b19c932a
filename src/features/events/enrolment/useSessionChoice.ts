import { useState } from 'react'
import { getDateLabel } from '@/core/values/dates'
import { type EventSession, getEventSessionList } from '@/features/events/eventHelpers'
import type { PremiumEvent } from '@/features/events/records/eventRecords'

const dayOf = ({ startTime }: EventSession) => getDateLabel(startTime, 'YYYY-MM-DD')

/** The chosen day and time; at first those of the first session. */
export function useSessionChoice(event: PremiumEvent) {
  const [chosenId, setChosenId] = useState<EventSession['eventSessionId']>()
  const sessions = getEventSessionList(event)
  const session = sessions.find(one => one.eventSessionId === chosenId) ?? sessions[0]
  const day = session && dayOf(session)
  return {
    /** In the order of the sessions, which may differ from that of the dates. */
    days: [...new Set(sessions.map(dayOf))],
    day,
    chooseDay: (chosen?: string) =>
      setChosenId(sessions.find(one => dayOf(one) === chosen)?.eventSessionId),
    sessionsOfDay: sessions.filter(one => dayOf(one) === day),
    session,
    chooseSession: setChosenId,
  }
}
