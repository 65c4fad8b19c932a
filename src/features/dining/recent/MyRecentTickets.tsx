import { DINING_TICKET_NOW, type DiningType } from '../diningTypes'

export type MyRecentTicketsProps = {
  diningType?: DiningType
  /** Its id; 1 for all malls. */
  selectedMall: number
  /** Leads from the forms to the member's records. */
  onPressMyRecordButton?: () => void
}

/** Stands over a list: the member's last tickets or bookings, or what is new in the mall. */
export function MyRecentTickets({
  diningType: _diningType = DINING_TICKET_NOW,
}: MyRecentTicketsProps) {
  return null
}
