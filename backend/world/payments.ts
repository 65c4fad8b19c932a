import { randomUUID } from 'node:crypto'
import type { LangText } from './texts'
import type { World } from './world'

/** A payment that a member was asked for. */
export type Payment = {
  /** The id with which the app requests the result. */
  reference: string
  /** Identifies the payment on the page where the member confirms it, or the order for WeChat. */
  token: string
  memberId: string
  /** What it is for. */
  title: LangText
  /** In dollars; missing if the pickup partner has no data on the order. */
  amount?: number
  state: 'waiting' | 'paid' | 'refused' | 'cancelled'
  /** Delivers what was paid for. Returns false if that is not possible any more; then nothing is charged. */
  deliver: () => boolean
  /** The page where the pickup partner continues with a paid order. */
  redirectUrl?: string
}

/** The possible decisions of a member or a member's bank. */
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

/** Ends a payment, but only once: going back to the page has no effect. */
export function decide(payment: Payment, decision: Decision): void {
  if (payment.state !== 'waiting') return
  payment.state = decision === 'paid' && !payment.deliver() ? 'refused' : decision
}
