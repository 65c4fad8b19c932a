import type { MemberId } from '@/core/member/memberReplies'
import { logFailure } from '@/core/reports/reportFailure'
import { digest } from '@/core/requests/digest'
import { awaitMemberId } from '@/features/account/profile/awaitMemberId'
import { secureStorage } from '@/platform/secureStorage'

/**
 * What a member pays for, redeems or enrols in. Price and means are no part of it: another card pays for
 * the same.
 */
export type Spending = {
  kind: 'reward' | 'event' | 'meal' | 'parkingFee'
  /** The number by which its service knows it. */
  id: string
}

/** What the way back from WeChat needs. */
export type WeChatOrder = {
  /** What the payment's own service calls it. */
  reference: string
  /** The parameters of the page that waits for it, which a new start of the app opens without any. */
  page?: object
  /** Where a meal goes on once it is paid. */
  redirectUrl?: string
}

/** That something was sent of which the member has not heard yet how it has ended. */
export type SpendingNote = Spending & {
  memberId: MemberId
  sentAt: number
  /** What the member's records showed for it before; missing where they could not be read. */
  ids?: string[]
  /** "sent" while the request may be under way, "elsewhere" for a payment at a bank or in WeChat. */
  state: 'sent' | 'unanswered' | 'elsewhere'
  weChat?: WeChatOrder
  /** The last try by WeChat, which may still take it though the member has chosen another way since. */
  earlier?: SpendingNote
}

/** The last try that was handed over to WeChat. Of those before it nothing is kept. */
export const findWeChatTry = (note?: SpendingNote): SpendingNote | undefined =>
  note?.weChat ? { ...note, earlier: undefined } : note?.earlier

const keyOf = (memberId: MemberId, kind: string, id: string) =>
  digest([memberId, kind, id].join('\n'))

/** Where the number of the last payment of a kind stands that was handed over to WeChat. */
const weChatKeyOf = (memberId: MemberId, kind: Spending['kind']) => keyOf(memberId, 'weChat', kind)

const logged = logFailure('The phone has kept no note of a payment')

/**
 * The notes of what was sent, which outlive page, restart and logout. They are read from the storage
 * itself each time: another tab of the browser may have written them.
 */
export const spendingNotes = {
  async read(memberId: MemberId, { kind, id }: Spending): Promise<SpendingNote | undefined> {
    const text = await secureStorage.getItem(keyOf(memberId, kind, id)).catch(logged)
    return text ? (JSON.parse(text) as SpendingNote) : undefined
  },
  async write(note: SpendingNote) {
    const { memberId, kind, id, weChat } = note
    await secureStorage.setItem(keyOf(memberId, kind, id), JSON.stringify(note)).catch(logged)
    if (weChat) await secureStorage.setItem(weChatKeyOf(memberId, kind), id).catch(logged)
  },
  async remove(memberId: MemberId, { kind, id }: Spending) {
    await secureStorage.removeItem(keyOf(memberId, kind, id)).catch(logged)
  },
  /** For a try that has taken nothing. */
  async takeBack({ earlier, ...note }: SpendingNote) {
    await (earlier ? spendingNotes.write(earlier) : spendingNotes.remove(note.memberId, note))
  },
}

/** The payment of a kind that this member was sent to WeChat for last, unless its end is known. */
export async function findWeChatNote(kind: Spending['kind']): Promise<SpendingNote | undefined> {
  const memberId = await awaitMemberId()
  if (!memberId) return undefined
  const id = await secureStorage.getItem(weChatKeyOf(memberId, kind)).catch(logged)
  return id ? findWeChatTry(await spendingNotes.read(memberId, { kind, id })) : undefined
}

/** What this member has sent for it last, unless its end is known. */
export async function findSpendingNote(spending: Spending): Promise<SpendingNote | undefined> {
  const memberId = await awaitMemberId()
  return memberId ? spendingNotes.read(memberId, spending) : undefined
}

/** For a payment whose end the member has read. */
export async function forgetSpending(spending: Spending) {
  const memberId = await awaitMemberId()
  if (memberId) await spendingNotes.remove(memberId, spending)
}

/** For one that was refused, as the member has read. */
export async function takeSpendingBack(spending: Spending) {
  const note = await findSpendingNote(spending)
  if (note) await spendingNotes.takeBack(note)
}
