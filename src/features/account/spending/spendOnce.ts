import { useNavigation } from '@react-navigation/native'
import { i18n } from '@/core/language/i18n'
import type { MemberId } from '@/core/member/memberReplies'
import { REQUEST_TIMEOUT, withTimeout } from '@/core/requests/fetchWithTimeout'
import type { Patience } from '@/core/requests/request'
import { isAnswerLost } from '@/core/requests/requestFailure'
import { whenInFront } from '@/core/whenInFront'
import { refreshProfile } from '@/features/account/profile/refreshProfile'
import { requireMemberId } from '@/features/account/profile/requireMemberId'
import { type Dialogs, useDialogs } from '@/ui/dialogs/dialogs'
import {
  findWeChatTry,
  type Spending,
  type SpendingNote,
  spendingNotes,
  type WeChatOrder,
} from './spendingNotes'

/** What became of something that was sent: "unknown" also while it is under way. */
export type SpendingOutcome = 'done' | 'notDone' | 'unknown'

/** Reads the ids that the member's records show for what is spent on. */
type ReadIds = (patience: Patience) => Promise<string[]>

export type SpendingOrder = Spending & {
  /** For what the member's records show. */
  readIds?: ReadIds
  /** Finds out, when asked, what became of an earlier try. A failure counts as "unknown". */
  findOutcome: (note: SpendingNote) => Promise<SpendingOutcome>
}

/** The payment goes on at a bank or in WeChat. */
export type Elsewhere = {
  /** Leads there. False says that nothing has opened. */
  goOn: () => unknown
  weChat?: WeChatOrder
}

type Send<Refusal> = (memberId: MemberId) => Promise<Refusal | Elsewhere | undefined>

type Page = { navigation: Parameters<typeof whenInFront>[0]; dialogs: Dialogs }

/** A question about the past holds nobody up for long, and says nothing of itself. */
const inSilence: Patience = { isSilent: true, customTimeout: 5000 }

/** In milliseconds. The page is locked meanwhile. */
const LONGEST_QUESTION = 10_000

/** What the member's records say: a new entry of the same kind is the one that was sent. */
export async function compareRecords(
  { ids: earlierIds, state, sentAt }: SpendingNote,
  readIds: ReadIds,
): Promise<SpendingOutcome> {
  const ids = await readIds(inSilence)
  // Without the earlier ones, nobody can tell which is new.
  if (!earlierIds && ids.length > 0) return 'unknown'
  if (ids.some(id => !earlierIds?.includes(id))) return 'done'
  const hasEnded = state === 'sent' && Math.abs(Date.now() - sentAt) > REQUEST_TIMEOUT
  return state === 'unanswered' || hasEnded ? 'notDone' : 'unknown'
}

/** The member's word on what may be taken twice; nothing where the back key answers. */
const askWhetherToSend = ({ dialogs }: Page) =>
  new Promise<'check' | 'send' | undefined>(resolve => {
    const question = dialogs.isConfirmed(i18n.t('txt_spending_question'), {
      inColumn: true,
      resolveButtonLabel: i18n.t('txt_spending_check_again'),
      rejectButtonLabel: i18n.t('txt_spending_go_ahead'),
      isLeftByBack: true,
      onEscape: () => resolve(undefined),
    })
    void question.then(isChecking => resolve(isChecking ? 'check' : 'send'))
  })

/**
 * Sends a payment, or whatever else takes money, points or a place at an event, and never twice unasked.
 * Of a payment whose answer is lost, a note on the phone outlives the page and the app: when the same is
 * wanted again, its service tells first what became of the last try.
 *
 * `send` answers with nothing once the service has agreed, with its refusal, or with the way on to a bank
 * or to WeChat. Its requests are silent (`isSilent`), as the member is told here. The answer is "done" when
 * the page may lead on, a refusal for the page to tell, and "told" when there is nothing left to do.
 */
async function spendOnce<Refusal extends object>(
  { readIds, findOutcome, kind, id }: SpendingOrder,
  send: Send<Refusal>,
  page: Page,
): Promise<'done' | 'told' | Refusal> {
  const memberId = await requireMemberId()
  if (!memberId) return 'told'
  const spending = { kind, id }
  const findNote = () => spendingNotes.read(memberId, spending)
  const earlier = await findNote()
  const forget = () => spendingNotes.remove(memberId, spending)
  const ask = (note: SpendingNote) =>
    withTimeout(LONGEST_QUESTION, () => findOutcome(note)).catch(() => 'unknown' as const)

  async function tell(outcome: SpendingOutcome) {
    // It may have cost points.
    if (outcome === 'done') void refreshProfile()
    // Who has left the page meanwhile reads of a success at the next try.
    await whenInFront(page.navigation)
    if (outcome === 'done') {
      await forget()
      return 'done'
    }
    const text = outcome === 'notDone' ? 'txt_spending_not_taken' : 'txt_spending_unknown'
    void page.dialogs.alert(i18n.t(text))
    return 'told'
  }

  let outcome = earlier ? await ask(earlier) : 'notDone'
  if (earlier && outcome === 'unknown') {
    // An expired login leads to another page, which has nothing to do with the question.
    await whenInFront(page.navigation)
    const word = await askWhetherToSend(page)
    if (!word) return 'told'
    // Another page or tab may have heard of it meanwhile.
    outcome = word === 'check' ? await ask((await findNote()) ?? earlier) : 'notDone'
  }
  if (outcome !== 'notDone') return tell(outcome)

  const begun = { ...spending, memberId, earlier: findWeChatTry(earlier), state: 'sent' } as const
  // Another page or tab that wants the same can't wait until the records are read.
  await spendingNotes.write({ ...begun, sentAt: Date.now() })
  const ids = await readIds?.(inSilence).catch(() => undefined)
  const note: SpendingNote = { ...begun, ids, sentAt: Date.now() }
  await spendingNotes.write(note)
  const sent = await send(memberId).then(
    answer => ({ answer }),
    (failure: unknown) => ({ failure }),
  )
  if ('failure' in sent) {
    if (!isAnswerLost(sent.failure)) {
      await spendingNotes.takeBack(note)
      return tell('notDone')
    }
    const unanswered = { ...note, state: 'unanswered' } as const
    // It stays, whatever the records say: the service may still be at work. The next try looks once more.
    await spendingNotes.write(unanswered)
    return tell(await ask(unanswered))
  }
  const { answer } = sent
  if (!answer) return tell('done')
  if (!('goOn' in answer)) {
    await spendingNotes.takeBack(note)
    return answer
  }

  const { goOn, weChat } = answer
  await whenInFront(page.navigation)
  const open: SpendingNote = { ...note, state: 'elsewhere', weChat }
  await spendingNotes.write(open)
  if ((await goOn()) === false) await spendingNotes.takeBack(note)
  // WeChat's link brings the member back; a bank's page covers this one until it is left.
  else if (!weChat) {
    await whenInFront(page.navigation)
    // Unless the bank has refused, and its page has said so.
    if ((await findNote())?.sentAt === open.sentAt) return tell(await ask(open))
  }
  return 'told'
}

/** For a page on which members pay, redeem or enrol: `const answer = await spend(order, send)`. */
export function useSpending() {
  const navigation = useNavigation()
  const dialogs = useDialogs()
  return <Refusal extends object>(order: SpendingOrder, send: Send<Refusal>) =>
    spendOnce(order, send, { navigation, dialogs })
}
