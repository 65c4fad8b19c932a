import { NotificationService } from '@/core/push/notificationService'
import { logFailure } from '@/core/reports/reportFailure'
import { isAnswerLost } from '@/core/requests/requestFailure'
import { diningService } from '@/features/malls/partner/diningService'
import {
  DINING_TICKET_NOW_SCREEN,
  type DiningScreen,
} from '@/features/malls/partner/partnerAddresses'
import type { queueDetail } from '../state/queueActions'

export type PayloadOf<Create extends (...args: never[]) => { payload: unknown }> =
  ReturnType<Create>['payload']

/** The restaurant's mall has no partner where there is no reply at all. */
export function requireReply<Reply>(reply: Reply | null, trouble: string): Reply {
  if (reply === null) throw new Error(trouble)
  return reply
}

/** Stands in for an answer that was lost: no call can tell whether the restaurant has noted the guest. */
export function unlessRefused(failure: unknown): object {
  if (isAnswerLost(failure)) return { isLost: true }
  throw failure
}

/**
 * The member has the ticket or the table by now. Without a reminder it is worth as much, so nobody
 * waits for one, or hears of one that fails.
 */
export async function askForReminder(
  register: (token: string | null) => Promise<{ status: string }>,
) {
  const trouble = 'No reminder will come from the restaurant'
  try {
    const { status } = await register(await NotificationService.getDeviceToken())
    if (status !== 'S000') logFailure(trouble)(status)
  } catch (error) {
    logFailure(trouble)(error)
  }
}

/** What a restaurant says of its queues, whose numbers tell the waiting time, or of its tables. */
export async function fetchRestaurantDetail<Screen extends DiningScreen>(
  place: PayloadOf<typeof queueDetail.request>,
  screen: Screen,
) {
  const { selectedMall, phaseId, ticketType, selectedRestId } = place
  const isQueue = screen === DINING_TICKET_NOW_SCREEN
  return requireReply(
    await diningService.getDiningDetail(selectedMall, phaseId, ticketType, selectedRestId, screen),
    isQueue ? 'Error getting ticket detail' : 'Error getting book table detail',
  )
}
