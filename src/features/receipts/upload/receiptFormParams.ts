import type { CaptureResult } from '../capture/captureParams'

/** A receipt that is sent in to park for free. */
export type CarparkOrigin = {
  fromCarpark?: boolean
  carparkMallName?: string
  carparkMallId?: number
}

/** What other pages ask of the form by its route's parameters. Each is done once and then cleared. */
export type ReceiptFormSignals = CaptureResult & {
  /** Begins with a new receipt. */
  shouldRestartPage?: boolean
  /** Shows what became of the receipts. */
  redirectReceiptStatus?: boolean
  /** Whether the form is to be emptied; if not, it takes the two photos back. */
  shouldResetInput?: { shouldResetInputArg: boolean }
  receiptImageUri?: string | null
  paymentSlipImageUri?: string | null
}
