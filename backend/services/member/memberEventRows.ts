import type { Context } from '../../core/context'
import type { Call } from '../../core/languageRoutes'
import { toServiceDate } from '../../world/dates'
import { placesLeft } from '../../world/enrolments'
import { dayTime } from '../../world/mallEvents'
import { sessionsOf, type MemberEvent } from '../../world/memberEvents'
import { pickText } from '../../world/texts'
import { toParagraph } from '../pages/html'

/** The local time without a time zone, as phones in another zone would otherwise show another hour. */
const LOCAL_TIME = 'YYYY-MM-DDTHH:mm:ss'

type Caller = Pick<Call, 'language' | 'request'>

/** A member event in the list of events, among the rewards, and on the home page. */
export function toMemberEventRow(
  event: MemberEvent,
  { language, request }: Caller,
  context: Context,
) {
  const [firstDay, lastDay] = event.enrolDays
  const sessions = sessionsOf(event)
  return {
    eventId: event.id,
    mallId: event.mallId,
    name: pickText(event.name, language),
    description: toParagraph(pickText(event.description, language)),
    tnc: toParagraph(pickText(event.terms, language)),
    image: `${context.origin(request)}/pictures/${event.picture}.jpg?w=780`,
    maxQtyTicket: event.mostPersons,
    bonusPointRequired: event.points,
    remark: null,
    eventEnrollStartDate: toServiceDate(dayTime(firstDay, '10:00')),
    eventEnrollEndDate: toServiceDate(dayTime(lastDay, '23:59')),
    // Events are visible before enrolment starts.
    onlineDate: toServiceDate(dayTime(firstDay - 14, '00:00')),
    offlineDate: toServiceDate(sessions.at(-1)?.end),
    status: 'A',
    eventSessionList: sessions.map(session => ({
      eventSessionId: session.id,
      startTime: session.begin.format(LOCAL_TIME),
      endTime: session.end.format(LOCAL_TIME),
      quota: session.places,
      remainQuota: placesLeft(session, context.world.enrolments),
    })),
  }
}
