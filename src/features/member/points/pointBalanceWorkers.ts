import { memberService } from '@/core/member/memberService'
import { requestWorker } from '@/core/requestWorker'
import { activityHistory } from './pointBalanceActions'

export const pointBalanceWorkers = [
  requestWorker(
    'question',
    activityHistory,
    ({ payload }) => memberService.fetchActivityHistory(payload.vipLanguage, payload.loginToken),
    { read: ({ content }) => content.memberBonusTransactionList },
  ),
]
