import { randomUUID } from 'node:crypto'
import type { LangText } from './texts'
import type { World } from './world'

/** Money that a member has been asked for. */
export type Payment = {
  /** What the app calls it when it asks how it has ended. */
  reference: string
  /** What the page names on which the member confirms it, or the order that WeChat takes. */
  token: string
  memberId: string
  /** What it is for. */
  title: LangText
  /** In dollars; missing for an order that the pickup partner has forgotten. */
  amount?: number
  state: 'waiting' | 'paid' | 'refused' | 'cancelled'
  /** Hands over what is paid for. False when it can't be had any more: then nothing is charged. */
  deliver: () => boolean
  /** Where the pickup partner goes on with a paid order. */
  redirectUrl?: string
}

/** How a member, or a member's bank, can decide on a payment. */
export const decisions = ['paid', 'refused', 'cancelled'] as const

type Decision = (typeof decisions)[number]

type NewPayment = Omit<Payment, 'state' | 'token' | 'reference'> & { reference?: string }

export function addPayment({ payments }: World, payment: NewPayment): Payment {
  const reference = `QP${String(500_001 + payments.length)}`
  const added: Payment = { reference, ...payment, token: randomUUID(), state: 'waiting' }
  payments.unshift(added)
  return added
}

export const findPayment = ({ payments }: World, token: string) =>
  payments.find(payment => payment.token === token)

/** Ends a payment, once: nobody pays twice by going back to the page. */
export function decide(payment: Payment, decision: Decision): void {
  if (payment.state !== 'waiting') return
  payment.state = decision === 'paid' && !payment.deliver() ? 'refused' : decision
}
