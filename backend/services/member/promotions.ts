import dayjs from 'dayjs'
import { numberOf } from '../../core/bodies'
import type { Context } from '../../core/context'
import { toServiceDate } from '../../world/dates'
import { beginningOf, memberEvents, type MemberEvent } from '../../world/events'
import { promotions } from '../../world/offers'
import { pickText } from '../../world/texts'
import type { Call, MemberRoutes } from './routes'

/** The programme's own promotions and events. */
export function addPromotions(routes: MemberRoutes, context: Context): void {
  routes.open('/campaignbanner/list', ({ language, request }) => {
    const origin = context.origin(request)
    const campaignBannerList = promotions.map((promotion, index) => {
      const [first, last] = promotion.days.map(days => toServiceDate(dayjs().add(days, 'day')))
      const picture = `${origin}/pictures/offers/${promotion.picture}.jpg`
      return {
        campaignBannerId: promotion.id,
        title: pickText(promotion.title, language),
        thumbnail: `${picture}?w=600`,
        image: `${picture}?w=780`,
        description: `<p>${pickText(promotion.detail, language)}</p>`,
        link: promotion.link ? `${origin}${promotion.link}?lang=${language}` : '',
        type: 'campaign',
        status: 'A',
        startDate: first,
        endDate: last,
        onlineDate: first,
        offlineDate: last,
        displayOrder: index + 1,
        showInEarn: promotion.isEarnTip,
        showInHome: true,
      }
    })
    return { campaignBannerList }
  })

  routes.open('/event/list', call => {
    const mallId = numberOf(call.fields, 'mallId') ?? 0
    const events = memberEvents.filter(event => mallId < 2 || event.mallId === mallId)
    return { eventList: events.map(event => describeEvent(event, call, context)) }
  })
}

/** An event as the programme lists it, here and among its rewards. */
export function describeEvent(event: MemberEvent, { language, request }: Call, context: Context) {
  const begin = beginningOf(event)
  const sessions = [begin, begin.add(1, 'day')].map((start, index) => ({
    eventSessionId: event.id * 10 + index,
    startTime: toServiceDate(start),
    endTime: toServiceDate(start.add(90, 'minute')),
    quota: event.places,
    remainQuota: event.places - index,
  }))
  return {
    eventId: event.id,
    mallId: event.mallId,
    name: pickText(event.name, language),
    description: pickText(event.description, language),
    tnc: '',
    image: `${context.origin(request)}/pictures/${event.picture}.jpg?w=780`,
    maxQtyTicket: 2,
    bonusPointRequired: event.points,
    remark: null,
    eventEnrollStartDate: toServiceDate(begin.subtract(30, 'day')),
    eventEnrollEndDate: toServiceDate(begin.subtract(1, 'day')),
    onlineDate: toServiceDate(begin.subtract(30, 'day')),
    offlineDate: toServiceDate(begin.add(2, 'day')),
    status: 'A',
    eventSessionList: sessions,
  }
}
