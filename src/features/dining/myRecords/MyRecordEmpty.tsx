import { DiningNoRecord } from '../lists/DiningNoRecord'

export const MyRecordEmpty = () => <DiningNoRecord />
