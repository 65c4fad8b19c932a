import { pause } from '@/core/pause'
import { stopwatch } from '@/core/stopwatch'
import { type SpendingNote, spendingNotes } from '@/features/account/spending/spendingNotes'
import { findPaymentRecord, type FoundPayment } from './findPaymentRecord'

/** In milliseconds. Members may return from WeChat before the gateway knows of their payment. */
const TIME_TO_HEAR = 6000

type WeChatEnd = {
  note: SpendingNote
  /** Undefined if the state can't be found out. */
  payment?: FoundPayment
}

const find = ({ kind, weChat }: SpendingNote): Promise<FoundPayment | undefined> =>
  findPaymentRecord(kind === 'meal' ? kind : 'reward', weChat!.reference).catch(() => undefined)

async function awaitPayment(note: SpendingNote): Promise<WeChatEnd> {
  const waited = stopwatch()
  for (;;) {
    const payment = await find(note)
    if (payment?.isPaid || waited() > TIME_TO_HEAR) return { note, payment }
    await pause(1500)
  }
}

/** The payment from which a member returns from WeChat: if several are open, the last one that is paid. */
export async function findWeChatEnd([last, ...earlier]: [SpendingNote, ...SpendingNote[]]) {
  const latest = await awaitPayment(last)
  // Asked at the same time, as each may take a minute and the member is waiting.
  const others = latest.payment?.isPaid
    ? []
    : await Promise.all(earlier.map(async note => ({ note, payment: await find(note) })))
  const end = others.find(one => one.payment?.isPaid) ?? latest
  const { note, payment } = end
  if (payment?.isPaid) await spendingNotes.update(note, { told: 'done' })
  else if (payment?.record) await spendingNotes.update(note, { told: 'failed' })
  return end
}
