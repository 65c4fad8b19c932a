import { DiningNoRecord } from '../lists/DiningNoRecord'

/** In place of tickets and bookings. */
export const MyRecordEmpty = () => <DiningNoRecord />
