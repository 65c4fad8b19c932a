import { pause } from '@/core/pause'
import { stopwatch } from '@/core/stopwatch'
import { type SpendingNote, spendingNotes } from '@/features/account/spending/spendingNotes'
import { findPaymentRecord, type FoundPayment } from './findPaymentRecord'

/** In milliseconds. WeChat sends members back before the gateway has heard of their payment. */
const TIME_TO_HEAR = 6000

type WeChatEnd = {
  note: SpendingNote
  /** Missing where nobody can tell. */
  payment?: FoundPayment
}

const find = ({ kind, weChat }: SpendingNote): Promise<FoundPayment | undefined> =>
  findPaymentRecord(kind === 'meal' ? kind : 'reward', weChat!.reference).catch(() => undefined)

async function awaitPayment(note: SpendingNote): Promise<WeChatEnd> {
  const waited = stopwatch()
  for (;;) {
    const payment = await find(note)
    if (!payment || payment.isPaid || waited() > TIME_TO_HEAR) return { note, payment }
    await pause(1500)
  }
}

/**
 * How the payment has ended from which WeChat sends a member back, who reads it next. Of several that are
 * open, the last one first, one that is paid counts.
 */
export async function findWeChatEnd([last, ...earlier]: [SpendingNote, ...SpendingNote[]]) {
  const latest = await awaitPayment(last)
  // All at once: each may take a minute to answer, and the member waits.
  const others = latest.payment?.isPaid
    ? []
    : await Promise.all(earlier.map(async note => ({ note, payment: await find(note) })))
  const end = others.find(one => one.payment?.isPaid) ?? latest
  const { note, payment } = end
  if (payment?.isPaid) await spendingNotes.update(note, { told: 'done' })
  else if (payment?.record) await spendingNotes.update(note, { told: 'failed' })
  return end
}
