import type { RequestOptions } from '@/core/requests/request'
import { store } from '@/core/state'
import { actionCreators as profileActions } from '@/features/account/profile/memberProfileActions'
import type { Outcome } from './useConfirmation'

/** What a question may set that nobody waits for on purpose. */
export type Patience = Pick<RequestOptions, 'customTimeout' | 'notShowTimeOutDialog'>

type Spending<Reply> = {
  loginToken: string
  /** Names what the member spends on. */
  subject: string
  /** The numbers of what the member has got of it so far. */
  readIds: (options?: Patience) => Promise<string[]>
  /** Fails when no answer has come; a refusal is one. */
  send: () => Promise<Reply>
}

/** That the points were spent by an earlier try, whose answer was lost. */
export const ARRIVED = 'arrived'

const inSilence = { notShowTimeOutDialog: true, customTimeout: 5000 }

/** What members had before the tries that nobody has heard of since. It outlives the pages. */
const doubts = new Map<string, string[]>()

/**
 * Sends what spends points or money. When its answer is lost, nobody knows whether they are gone: then
 * the member's own records tell, before anything is sent again. Whoever can't be told pays for nothing.
 */
export async function sendOnce<Reply>({
  loginToken,
  subject,
  readIds,
  send,
}: Spending<Reply>): Promise<Reply | typeof ARRIVED> {
  const key = `${loginToken} ${subject}`

  function hasArrived(ids: string[]) {
    const earlierIds = doubts.get(key)
    if (!earlierIds || ids.every(id => earlierIds.includes(id))) return false
    doubts.delete(key)
    store.dispatch(profileActions.getMemberProfile(loginToken))
    return true
  }

  const earlierIds = await readIds()
  if (hasArrived(earlierIds)) return ARRIVED
  // It never came: what the member has from now on is another one.
  doubts.delete(key)
  try {
    return await send()
  } catch (failure) {
    doubts.set(key, earlierIds)
    const ids = await readIds(inSilence).catch(() => earlierIds)
    if (hasArrived(ids)) return ARRIVED
    throw failure
  }
}

/** The same for a confirmation, whose `send` answers with nothing once the service has agreed. */
export async function confirmOnce(spending: Spending<object | undefined>): Promise<Outcome> {
  try {
    const refusal = await sendOnce(spending)
    return !refusal || refusal === ARRIVED ? { isDone: true } : { isDone: false, failure: refusal }
  } catch (failure) {
    return { isDone: false, failure }
  }
}
