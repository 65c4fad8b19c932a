/** What a picker hands back, as parameters of the route that has asked for a picture. */
export type CaptureResult = {
  /** The chosen picture; null where there is none. */
  capturedImage?: string | null
  /** Nothing was chosen: the receipt form asks again, as long as it has no receipt. */
  popUpDialogAndParams?: boolean
}
