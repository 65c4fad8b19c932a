import dayjs from 'dayjs'
import type { FastifyInstance } from 'fastify'
import { addresses } from '../../addresses'
import { numberOf, textOf, type Fields } from '../../core/bodies'
import type { Context } from '../../core/context'
import { addLanguageRoute, type Call } from '../../core/languageRoutes'
import { isRefusal, refusal, refusals, type Refusal } from '../../core/replies'
import { listMallEvents, type MallEvent } from '../../world/mallEvents'
import { findMall } from '../../world/malls'
import { memberEvents, sessionsOf, type MemberEvent } from '../../world/memberEvents'
import { mallOffers, type MallOffer } from '../../world/offers'
import { toMallEventRow } from '../content/eventRows'
import { toOfferRow } from '../content/offerRows'
import { toMemberEventRow } from '../member/memberEventRows'

const service = {
  base: addresses.HOME_FRESH_URL,
  // Different parts of the app use the keys of different services.
  keys: ['HOME_FRESH_API_KEY', 'EVENT_API_KEY', 'MEMBER_API_KEY'],
}

/** Lists of offers and events for several malls. */
export function addListings(app: FastifyInstance, context: Context): void {
  const answer = (path: string, build: (call: Call) => object) =>
    addLanguageRoute(app, service, path, call => {
      const reply = build(call)
      return isRefusal(reply) ? refusal(reply, call.language) : reply
    })

  // The only list with pages: "end_num" is the first entry of the next page.
  answer('/event/all', ({ fields, request }) => {
    const [start, end] = [numberOf(fields, 'start_num') ?? 0, numberOf(fields, 'end_num') ?? 20]
    const isWanted = mallFilter(fields.mall_id)
    const events = sortEvents(
      listMallEvents().filter(({ mallId }) => isWanted(mallId)),
      fields,
    )
    if (isRefusal(events) || start < 0 || end <= start) return refusals.badInput
    const rows = events.slice(start, end).map(row => toMallEventRow(row, context.origin(request)))
    return { event: rows, totalpages: Math.ceil(events.length / (end - start)) }
  })

  answer('/event/home', call => {
    const isWanted = mallFilter(call.fields.mallId)
    const ofMalls = listMallEvents()
      .filter(({ mallId }) => isWanted(mallId))
      .sort(byBegin)
      .map(event => toMallEventRow(event, context.origin(call.request)))
    const ofMembers = memberEvents
      .filter(event => isWanted(event.mallId) && !isOver(event))
      .map(event => toMemberEventRow(event, call, context))
    return { event: takeTopOfList(alternate<object>(ofMalls, ofMembers), call.fields) }
  })

  answer('/offer/allmall', ({ fields, request }) => {
    const isWanted = mallFilter(fields.mallId)
    const offers = mallOffers
      .filter(offer => isWanted(offer.mallId) && isOnline(offer))
      .sort((one, other) => other.days[0] - one.days[0])
    const rows = takeTopOfList(offers, fields)
    return { offer: rows.map(offer => toOfferRow(offer, context.origin(request))) }
  })
}

/** Ids below 2 stand for all malls; without any id, nothing matches. */
function mallFilter(value: unknown): (mallId: number) => boolean {
  const ids = (Array.isArray(value) ? value : [value]).map(Number)
  return mallId => ids.some(id => id === mallId || id === 0 || id === 1)
}

const isOnline = ({ days: [first, last] }: MallOffer) => first <= 0 && (last === null || last >= 0)

const isOver = (event: MemberEvent) => sessionsOf(event).every(({ end }) => end.isBefore(dayjs()))

const byBegin = (one: MallEvent, other: MallEvent) => one.begin.diff(other.begin)

function sortEvents(events: MallEvent[], fields: Fields): MallEvent[] | Refusal {
  const [latitude, longitude] = [textOf(fields, 'loc_lat'), textOf(fields, 'loc_lon')]
  switch (fields.sortType) {
    case 'ld':
      return events.sort((one, other) => other.announced.diff(one.announced))
    case 'ed':
      return events.sort(byBegin)
    case 'nb': {
      if (latitude === '' || longitude === '') return refusals.badInput
      const distanceTo = ({ mallId }: MallEvent) => {
        const mall = findMall(mallId)!
        const north = mall.latitude - Number(latitude)
        // Corrects the length of a degree of longitude, which is shorter here than one of latitude.
        return Math.hypot(north, (mall.longitude - Number(longitude)) * 0.925)
      }
      return events.sort((one, other) => distanceTo(one) - distanceTo(other) || byBegin(one, other))
    }
    default:
      return refusals.badInput
  }
}

/** Here the entry at "end_num" is included. */
function takeTopOfList<Row>(rows: Row[], fields: Fields): Row[] {
  return rows.slice(numberOf(fields, 'start_num') ?? 0, (numberOf(fields, 'end_num') ?? 7) + 1)
}

/** Merges two lists alternately, so that the beginning contains entries of both. */
function alternate<Row>(first: Row[], second: Row[]): Row[] {
  const longer = first.length > second.length ? first : second
  return longer.flatMap((_row, index) => [
    ...first.slice(index, index + 1),
    ...second.slice(index, index + 1),
  ])
}
