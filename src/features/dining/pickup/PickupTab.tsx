type PickupTabProps = {
  /** Leads on to the member's orders as soon as there are some. */
  isFoodOrderingHistory: boolean
  clearIsFoodOrderingHistory: () => void
}

/** Meals to pick up in the selected mall, or in the malls around. */
export function PickupTab(_props: PickupTabProps) {
  return null
}
