import { localDatabase } from '@/core/database/localDatabase'
import { clearLoginData } from '@/core/session/memberSlice'
import { worker } from '@/core/workers'

export const receiptMemoryWorkers = [
  // The next member on the phone may have shared a bill, and has a receipt of the same amount to send in.
  worker(clearLoginData, () => localDatabase.forget('UploadedReceiptData')),
]
