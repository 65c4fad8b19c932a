/** What a member has just bought, to be shown above the list of purchases. */
export type Bought = {
  name: string
  picture?: string
  /** The purchase is from an earlier try, whose result the member had not seen. */
  isEarlier?: boolean
}
