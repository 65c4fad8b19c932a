import { i18n } from '@/core/language/i18n'
import { NavigationService } from '@/core/navigation'
import {
  findSpendingNotes,
  type SpendingNote,
  spendingNotes,
} from '@/features/account/spending/spendingNotes'
import type { SpendingOutcome } from '@/features/account/spending/spendOnce'
import { findPaymentRecord } from '@/features/cards/gateway/findPaymentRecord'
import { showPaidOrder } from '@/features/cards/gateway/paymentFinishRedirect'
import type { RewardPaymentReply } from '@/features/cards/gateway/paymentGatewayService'
import { PAYMENT_GATEWAY_RESPONSE_SUCCESS_STATUS_CODE } from '@/features/cards/gateway/paymentGatewayStatusCodes'

/** Whether the gateway has done what was asked. An answer without any result is as good as none. */
export function hasAgreed({ result }: Partial<RewardPaymentReply>): boolean {
  if (result === undefined) throw new Error('The gateway has not said what it has done')
  return result === PAYMENT_GATEWAY_RESPONSE_SUCCESS_STATUS_CODE
}

/** Stands for an answer without which neither a bank nor WeChat takes anything. */
export const noAnswer: RewardPaymentReply = { result: '' }

/** How a payment of a food order has ended. Until it went through, a bank or WeChat may still be at it. */
export async function findOrderOutcome({ id }: SpendingNote): Promise<SpendingOutcome> {
  return (await findPaymentRecord('meal', id)).isPaid ? 'done' : 'unknown'
}

/**
 * Leads on from an order that is paid, whichever try has paid it. The notes stay, as it is never to be paid
 * again, but no way back from WeChat takes it for news any more.
 */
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
