import { memberService } from '@/core/member/memberService'
import { requestWorker } from '@/core/requestWorker'
import { forgotPassword } from '@/features/account/login/loginActions'

export const forgotPasswordWorkers = [
  requestWorker(
    'order',
    forgotPassword,
    ({ payload }) =>
      memberService.forgotPassword(payload.phonePrefix, payload.phone, payload.email),
    { anyStatus: true },
  ),
]
