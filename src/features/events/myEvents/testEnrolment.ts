import { createEventHistoryObj, type EventHistory } from '@/features/events/records/eventRecords'
import type { EventHistoryEntry } from '@/features/events/records/eventService'

/** For tests: an enrolment as the service lists it, whose member scans the code at the entrance. */
export const enrolmentEntry: EventHistoryEntry = {
  eventRedemptionTransactionId: '510020',
  mallId: 5,
  eventId: 3003,
  eventSessionId: 30030,
  eventImage: '',
  eventName: 'Yoga',
  eventTnc: '',
  eventSessionStartTime: '2027-01-01 07:30:00',
  eventSessionEndTime: '2027-01-01 08:30:00',
  eventSessionVenue: 'Atrium',
  redeemType: 'B',
  redeemBonusPoints: 0,
  qty: 1,
  status: 'R',
  eventAttendMode: 'SCAN',
}

/** The same enrolment as it is stored. */
export const makeEnrolment = (changes: Partial<EventHistory> = {}): EventHistory => ({
  ...createEventHistoryObj(enrolmentEntry),
  isDeleted: false,
  ...changes,
})
