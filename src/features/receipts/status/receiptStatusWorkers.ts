import { memberService } from '@/core/member/memberService'
import { requestWorker } from '@/core/requestWorker'
import { receiptStatus } from './receiptStatusActions'

export const receiptStatusWorkers = [
  requestWorker('question', receiptStatus, ({ payload }) =>
    memberService.getReceiptStatus(payload.loginToken),
  ),
]
