/*
 * Answers the app's requests for member events: it lists them, enrols a member, shows the member's
 * enrolments and records attendance. An enrolment is one record in world.enrolments, which enrol
 * puts in front and the participation route later finds by its id to set attended on it. The
 * number of places left is worked out from those same records, so there is no separate counter to
 * keep in step. Points are taken at enrolment, and checking in costs nothing more. Refusals are
 * returned as values, not thrown, and they come before anything in the world is changed.
 */
import { numberOf, textOf } from '../../core/bodies'
import type { Context } from '../../core/context'
import type { MemberCall } from '../../core/languageRoutes'
import { refusals, type Refusal } from '../../core/replies'
import { toServiceDate } from '../../world/dates'
import { checkInCodeOf, placesLeft, type Enrolment } from '../../world/enrolments'
import { findMall, malls } from '../../world/malls'
import { findEventSession, isEnrolmentOpen, memberEvents } from '../../world/memberEvents'
import { balanceOf, spendPoints } from '../../world/points'
import { pickText } from '../../world/texts'
import { toParagraph } from '../pages/html'
import { toMemberEventRow } from './memberEventRows'
import { refusedRedemptions } from './redemptions'
import { refusedRewards } from './rewards'
import type { MemberRoutes } from './routes'

/**
 * The satisfies clause checks the entries against Refusal but keeps their own keys, so a misspelt
 * key at a return statement fails to compile.
 */
const refusedEnrolments = {
  closed: {
    status: 'F2106',
    text: {
      en: 'Enrolment for this event is not open.',
      tc: '此活動現時不接受報名。',
      sc: '该活动目前不接受报名。',
    },
  },
  tooFewPlaces: {
    status: 'F2107',
    text: {
      en: 'There are not enough places left. Please choose another time or fewer persons.',
      tc: '名額不足，請選擇其他時間或減少人數。',
      sc: '名额不足，请选择其他时间或减少人数。',
    },
  },
  tooFewPoints: {
    status: 'F2108',
    text: {
      en: 'You do not have enough points for this event.',
      tc: '您的積分不足以參加此活動。',
      sc: '您的积分不足以参加该活动。',
    },
  },
} satisfies Record<string, Refusal>

const refusedCheckIns = {
  wrongCode: {
    status: 'F2109',
    text: {
      en: 'This is not the QR code of this event. Please scan the one at the entrance.',
      tc: '此二維碼不屬於此活動，請掃描入口處的二維碼。',
      sc: '该二维码不属于此活动，请扫描入口处的二维码。',
    },
  },
  attended: {
    status: 'F2110',
    text: {
      en: 'You have checked in already.',
      tc: '您已登記出席。',
      sc: '您已经签到。',
    },
  },
} satisfies Record<string, Refusal>

/** The programme's events, the enrolments and the check-ins. */
export function addEvents(routes: MemberRoutes, context: Context): void {
  // An open route, so no member is known here and the rows are the same for whoever asks in the
  // same language.
  routes.open('/event/list', call => {
    const mallId = numberOf(call.fields, 'mallId') ?? 0
    // Mall numbers below 2, and a missing one that became 0, mean no choice of mall: 0 and 1 give
    // all events, 5 only those with mallId 5.
    const events = memberEvents.filter(event => mallId < 2 || event.mallId === mallId)
    return { eventList: events.map(event => toMemberEventRow(event, call, context)) }
  })

  routes.signed('/event/enrollment', call => enrol(call, context))

  routes.signed('/member/eventenrollmenthistory', call => {
    const { fields, member } = call
    // New enrolments are put at the front of the world's list, so taking the first ones below
    // keeps the latest and drops the oldest.
    const own = context.world.enrolments.filter(({ memberId }) => memberId === member.memberId)
    const count = numberOf(fields, 'numberOfLastRecord') ?? 100
    const list = own.slice(0, count).map(enrolment => describe(enrolment, call, context))
    return { eventEnrollmentHistoryList: list }
  })

  routes.signed('/event/participation', call => {
    const { fields, member } = call
    const id = textOf(fields, 'eventRedemptionTransactionId')
    // The member must match as well as the id, so the enrolment of another member is answered like
    // one that doesn't exist.
    const enrolment = context.world.enrolments.find(
      candidate => candidate.id === id && candidate.memberId === member.memberId,
    )
    if (!enrolment) return refusals.notFound
    if (enrolment.attended) return refusedCheckIns.attended
    // An event with mallId 0 belongs to no single mall and takes the code of any mall, while one
    // with mallId 5 takes only the code of mall 5. A code that fits no mall leaves place undefined
    // and is refused too.
    const mallId = findEventSession(enrolment.sessionId)?.event.mallId
    const place = malls.find(mall => checkInCodeOf(mall) === textOf(fields, 'mallQRCode'))
    const isThere = place && (mallId === 0 || mallId === place.id)
    if (!isThere) return refusedCheckIns.wrongCode

    // This changes the stored record itself, so the history shows the date from now on and a
    // second check-in gets the refusal above.
    enrolment.attended = toServiceDate()
    const { eventImage } = describe(enrolment, call, context)
    return { eventImage, eventRedemptionTransactionId: id }
  })
}

/**
 * The checks run from the request itself to the world: session, number of persons, password,
 * enrolment period, places and points. The first that fails decides the reply. Both changes come
 * after the last check, so a refused call leaves neither an enrolment nor a payment behind.
 */
function enrol({ fields, member }: MemberCall, { world }: Context) {
  const session = findEventSession(numberOf(fields, 'sessionId'))
  const persons = numberOf(fields, 'qty') ?? 0
  if (!session) return refusedRewards.unknownEvent
  const { event } = session
  // A missing qty became 0 and is refused here. An event without its own limit takes up to 99
  // persons in one enrolment.
  if (persons < 1 || persons > (event.mostPersons ?? 99)) return refusals.badInput
  if (fields.password !== member.account.password) return refusedRedemptions.wrongPassword
  if (!isEnrolmentOpen(event)) return refusedEnrolments.closed
  if (placesLeft(session, world.enrolments) < persons) return refusedEnrolments.tooFewPlaces
  // The price is per person: 150 points for 3 persons make 450. An event without points costs 0.
  const points = (event.points ?? 0) * persons
  if (balanceOf(member) < points) return refusedEnrolments.tooFewPoints

  const { memberId } = member
  const date = toServiceDate()
  // The id grows with the list: with 4 enrolments stored, the next one is 510104. It must be
  // worked out before the new record is added.
  const id = String(510_100 + world.enrolments.length)
  const enrolment = { id, memberId, sessionId: session.id, persons, points, date, attended: null }
  world.enrolments.unshift(enrolment)
  spendPoints(member, { action: 'T', points, mallId: event.mallId, title: event.name }, world)
  return { eventRedemptionTransactionId: id }
}

/**
 * Used for the history and for the picture after a check-in, so both show the same one.
 */
function describe(enrolment: Enrolment, { language, request }: MemberCall, context: Context) {
  const { id, persons, points, date, attended, sessionId } = enrolment
  // The session must still be found for a stored enrolment, as destructuring undefined would
  // throw.
  const { event, begin, end } = findEventSession(sessionId)!
  const mall = findMall(event.mallId)
  // One code per person, counted from 1: enrolment 510104 for 2 persons has 510104-1 and 510104-2.
  const tickets = Array.from({ length: persons }, (_, index) => ({ code: `${id}-${index + 1}` }))
  return {
    eventRedemptionTransactionId: id,
    mallId: event.mallId,
    eventId: event.id,
    eventSessionId: sessionId,
    eventImage: `${context.origin(request)}/pictures/${event.picture}.jpg?w=400`,
    eventName: pickText(event.name, language),
    eventTnc: toParagraph(pickText(event.terms, language)),
    eventSessionStartTime: toServiceDate(begin),
    eventSessionEndTime: toServiceDate(end),
    eventSessionVenue: mall ? pickText(mall.address, language) : '',
    redeemType: 'B',
    redeemBonusPoints: points,
    qty: persons,
    redeemDatetime: date,
    attendDatetime: attended,
    status: attended ? 'A' : 'R',
    eventAttendMode: event.hasTickets ? 'TICKET' : 'SCAN',
    qrCodes: event.hasTickets ? tickets : null,
  }
}
