/** What a member has bought, for the page that shows it first among what is theirs. */
export type Bought = {
  name: string
  picture?: string
  /** An earlier purchase, of whose end the member had not heard. */
  isEarlier?: boolean
}
