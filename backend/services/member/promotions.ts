/*
 * Turns the stored promotions, bubbles and popups into the three lists that the app shows as
 * banners, round pictures and popups. The data holds days relative to today, and the dates are
 * worked out at each request, so the offers don't run out as time passes. Texts, links and picture
 * addresses depend on the caller, so they are built per call as well.
 */
import dayjs from 'dayjs'
import type { Context } from '../../core/context'
import type { Call } from '../../core/languageRoutes'
import { toServiceDate } from '../../world/dates'
import { bubbles, popups, promotions } from '../../world/promotions'
import { pickText } from '../../world/texts'
import { toParagraph } from '../pages/html'
import type { MemberRoutes } from './routes'

/** The programme's promotions. */
export function addPromotions(routes: MemberRoutes, context: Context): void {
  // The address starts with the origin of the request, so the caller can load it from where it
  // reached the service.
  const pictureOf = (picture: string, width: number, { request }: Call) =>
    `${context.origin(request)}/pictures/${picture}.jpg?w=${width}`

  // The caption is joined with & because the address already has its width after the question
  // mark. Encoding keeps a title such as "Dine & Win" whole; its & becomes %26.
  const bannerOf = (picture: string, width: number, caption: string, call: Call) =>
    `${pictureOf(`offers/${picture}`, width, call)}&caption=${encodeURIComponent(caption)}`

  routes.open('/campaignbanner/list', call => {
    const campaignBannerList = promotions.map(promotion => {
      // Null stays null and means an open end. With days of -3 and null, the offer began three
      // days ago and has no last date.
      const [first, last] = promotion.days.map(days =>
        days === null ? null : toServiceDate(dayjs().add(days, 'day')),
      )
      const title = pickText(promotion.title, call.language)
      return {
        campaignBannerId: promotion.id,
        title,
        thumbnail: bannerOf(promotion.picture, 780, title, call),
        image: pictureOf(`offers/${promotion.picture}`, 780, call),
        description: toParagraph(pickText(promotion.detail, call.language)),
        link: context.addressOf(promotion.link ?? '', call),
        type: 'campaign',
        status: 'A',
        startDate: first,
        endDate: last,
        onlineDate: first,
        offlineDate: last,
        displayOrder: promotion.order,
        showInEarn: promotion.isEarnTip,
        showInHome: promotion.isOnHome,
      }
    })
    return { campaignBannerList }
  })

  routes.open('/campaignbubble/list', call => {
    // Bubbles have no days of their own: they began 20 days ago and end 40 days from now, whenever
    // they are requested.
    const campaignBubbleList = bubbles.map(({ picture, name, link }) => ({
      name: pickText(name, call.language),
      image: pictureOf(picture, 400, call),
      link: context.addressOf(link, call),
      onlineDate: toServiceDate(dayjs().subtract(20, 'day')),
      offlineDate: toServiceDate(dayjs().add(40, 'day')),
    }))
    return { campaignBubbleList }
  })

  routes.open('/popupads/list', call => {
    const dateOf = (days: number | null) =>
      days === null ? null : toServiceDate(dayjs().add(days, 'day'))
    // Popups that are switched off are still sent, with status I, so the list also holds entries
    // that aren't active.
    const popUpAdsList = popups.map(({ picture, name, link, order, days, isSwitchedOff }) => ({
      status: isSwitchedOff ? 'I' : 'A',
      displayOrder: order,
      name: pickText(name, call.language),
      image: bannerOf(picture, 600, pickText(name, call.language), call),
      link: context.addressOf(link, call),
      onlineDate: dateOf(days[0]),
      offlineDate: dateOf(days[1]),
    }))
    return { popUpAdsList }
  })
}
