import { DiningNoRecord } from '../lists/DiningNoRecord'

/** Shown if there are no tickets or bookings. */
export const MyRecordEmpty = () => <DiningNoRecord />
