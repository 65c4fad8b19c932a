import { localDatabase } from '@/core/database/localDatabase'
import { clearLoginData } from '@/core/session/memberSlice'
import { worker } from '@/core/workers'

export const receiptMemoryWorkers = [
  // The next member on the phone may have shared a bill, and needs to send in a receipt with the same amount.
  worker(clearLoginData, () => localDatabase.forget('UploadedReceiptData')),
]
