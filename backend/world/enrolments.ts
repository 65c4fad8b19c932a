import dayjs from 'dayjs'
import { toServiceDate } from './dates'
import type { Mall } from './malls'
import type { EventSession } from './memberEvents'

/** A member's places at an event. */
export type Enrolment = {
  id: string
  memberId: string
  sessionId: number
  persons: number
  points: number
  date: string
  /** Null until the member has checked in. */
  attended: string | null
}

const daysAgo = (days: number) => toServiceDate(dayjs().subtract(days, 'day'))

/** One with tickets, one with a check-in, one that was attended, and one that was missed. */
export function createEnrolments(): Enrolment[] {
  const julian = { memberId: '80426173', points: 0, attended: null }
  return [
    { ...julian, id: '510021', sessionId: 30020, persons: 2, points: 600, date: daysAgo(4) },
    { ...julian, id: '510020', sessionId: 30030, persons: 1, date: daysAgo(5) },
    { ...julian, id: '510013', sessionId: 30100, persons: 1, date: daysAgo(15) },
    {
      ...julian,
      id: '510007',
      sessionId: 30090,
      persons: 2,
      date: daysAgo(29),
      attended: daysAgo(20),
    },
  ]
}

export function placesLeft({ id, places, taken }: EventSession, enrolments: Enrolment[]): number {
  const enrolled = enrolments.filter(({ sessionId }) => sessionId === id)
  return places - taken - enrolled.reduce((sum, { persons }) => sum + persons, 0)
}

/** The code at the entrance of an event. */
export function checkInCodeOf({ key }: Mall): string {
  return `qelo-event-check-in:${key}`
}
