import type { CaptureResult } from '../capture/captureParams'

/** Set if the receipt is for free parking. */
export type CarparkOrigin = {
  fromCarpark?: boolean
  carparkMallName?: string
  carparkMallId?: number
}

/** Requests of other pages, in the parameters of the route. Each is handled once and then cleared. */
export type ReceiptFormSignals = CaptureResult & {
  /** Starts with a new receipt. */
  shouldRestartPage?: boolean
  redirectReceiptStatus?: boolean
  /** Whether to clear the form; if not, it gets its two photos back. */
  shouldResetInput?: { shouldResetInputArg: boolean }
  receiptImageUri?: string | null
  paymentSlipImageUri?: string | null
}
