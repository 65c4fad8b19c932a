type BookTableListProps = {
  /** Shows the member's records. */
  onPressMyRecordButton: () => void
}

/** The restaurants that take bookings. */
export function BookTableList(_props: BookTableListProps) {
  return null
}
