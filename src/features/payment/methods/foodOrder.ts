import { i18n } from '@/core/language/i18n'
import { NavigationService } from '@/core/navigation'
import {
  findSpendingNotes,
  type SpendingNote,
  spendingNotes,
} from '@/features/account/spending/spendingNotes'
import type { SpendingOutcome } from '@/features/account/spending/useSpending'
import { findPaymentRecord } from '@/features/cards/gateway/findPaymentRecord'
import { showPaidOrder } from '@/features/cards/gateway/paymentFinishRedirect'
import type { RewardPaymentReply } from '@/features/cards/gateway/paymentGatewayService'
import { PAYMENT_GATEWAY_RESPONSE_SUCCESS_STATUS_CODE } from '@/features/cards/gateway/paymentGatewayStatusCodes'

/** Whether the gateway has done what was requested. Throws if the answer contains no result. */
export function hasAgreed({ result }: Partial<RewardPaymentReply>): boolean {
  if (result === undefined) throw new Error('The gateway has not said what it has done')
  return result === PAYMENT_GATEWAY_RESPONSE_SUCCESS_STATUS_CODE
}

/** Stands for a missing answer, after which WeChat takes no money. */
export const noAnswer: RewardPaymentReply = { result: '' }

/** If the order is not paid, a bank or WeChat may still be working on it. */
export async function findOrderOutcome({ id }: SpendingNote): Promise<SpendingOutcome> {
  const { isPaid, reply } = await findPaymentRecord('meal', id)
  if (!hasAgreed(reply)) throw new Error('The gateway refuses to say how the payment stands')
  return isPaid ? 'done' : 'unknown'
}

/** The notes are kept, so that the order is never paid again, but WeChat's link does not show it as new. */
export async function showPaidMeal(id: string, redirectUrl?: string) {
  const notes = await findSpendingNotes({ kind: 'meal', id })
  for (const note of notes) await spendingNotes.update(note, { told: 'done' })
  showPaidOrder(redirectUrl || notes.find(({ weChat }) => weChat)?.weChat?.redirectUrl)
}

export function showOrderFailure() {
  NavigationService.navigate('PaymentResponsePage', {
    paymentFinishRedirectObject: { redirectFailurePage: 'DiningMainScreen' },
    responseObject: {
      title: i18n.t('txt_sorry'),
      content: i18n.t('txt_payment_failure_message'),
    },
  })
}
