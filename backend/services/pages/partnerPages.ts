import { addresses, FLASH_DEAL_PATH } from '../../addresses'
import { decodeText, textOf } from '../../core/bodies'
import type { Context } from '../../core/context'
import { findSession } from '../../core/sessions'
import { rewards, type Reward } from '../../world/rewards'
import { pickText, toPageLanguage, type LangText } from '../../world/texts'
import { html } from './html'
import { postButton, type PageRequest, type Pages } from './page'

/** The flash deal, the hotels and the partners' sites. */
export function addPartnerPages(pages: Pages, context: Context): void {
  pages.add(`${FLASH_DEAL_PATH}*`, showFlashDeal)

  addHotelPage(pages, 'table-booking/table-booking.html', {
    title: { en: 'Book a Table', tc: '餐廳訂座', sc: '餐厅订座' },
    event: 'click_hotel_booking',
    path: 'home/book',
  })
  addHotelPage(pages, 'food-ordering/food-ordering.html', {
    title: { en: 'Order to Collect', tc: '美食自取', sc: '美食自取' },
    event: 'click_hotel_foodordering',
    path: 'home/order',
  })
  pages.add(`${addresses.HOTELS_URL}home/:page`, ({ t }) => ({ title: t(hotel), body: html`` }))
  // The member's entrance; the app appends the old path's rest to the last parameter.
  pages.add(`${addresses.HOTELS_URL}MallMemberLogin`, ({ query, t }) => {
    const member = findSession(context.world, textOf(query, 'memberToken'))
    return { title: t(hotel), body: html`<p>${member ? member.memberId : t(unknown)}</p>` }
  })

  const partners: [string, LangText][] = [
    [addresses.FUEL_PARTNER_URL, { en: 'Fuel Points', tc: '入油積分', sc: '加油积分' }],
    [addresses.BANK_PARTNER_URL, { en: 'Partner Bank', tc: '合作銀行', sc: '合作银行' }],
  ]
  partners.forEach(([path, title]) => {
    pages.add(path, ({ t }) => ({
      title: t(title),
      body: html`<a href="${path}rates.html">${t({ en: 'Rates', tc: '換算率', sc: '兑换率' })}</a>`,
    }))
    pages.add(`${path}rates.html`, ({ t }) => ({ title: t(title), body: html`<p>10 : 1</p>` }))
  })
}

const hotel: LangText = { en: 'Harlune Hotel', tc: '海弦酒店', sc: '海弦酒店' }
const unknown: LangText = { en: 'Please log in.', tc: '請先登入。', sc: '请先登录。' }

/**
 * The waiting room of the sale: leaving it gives a token, with which the shopper comes back another
 * time. The app writes the language encoded behind the address, so that both may stand in the path.
 */
function showFlashDeal({ origin, query, request }: PageRequest) {
  const [, inPath] = /lang=\s*(\w+)/.exec(decodeText(request.url.split('&')[0]!)) ?? []
  const language = toPageLanguage(textOf(query, 'lang') || inPath)
  const t = (text: LangText) => pickText(text, language)
  const hasToken = /[?&]noq_t=./.test(request.url)
  const enter = { en: 'Enter the sale', tc: '進入搶購', sc: '进入抢购' }
  const body = hasToken
    ? html`<ul class="deals">
        ${rewards.map(reward => showDeal(reward, origin, t))}
      </ul>`
    : html`<a
        class="main"
        href="${FLASH_DEAL_PATH}sale?lang=${language}&amp;noq_t=turn-${Date.now()}"
        >${t(enter)}</a
      >`
  return { title: t({ en: 'Flash Deals', tc: '限時搶購', sc: '限时抢购' }), body }
}

function showDeal(reward: Reward, origin: string, t: PageRequest['t']) {
  if (!('dollars' in reward)) return null
  const { id, dollars, mallIds, name, picture } = reward
  const [before, now] = dollars
  const view = JSON.stringify({ eventName: 'flashdeal_view', eventParams: id })
  return html`<li>
    <a href="dizeveredid://flashdealdetail/${mallIds[0]}/${id}" data-message="${view}">
      <img src="${origin}/pictures/rewards/${picture}.jpg?w=400" alt="" />
      <span>${t(name)}<br /><b>HK$${now}</b> <s>HK$${before}</s></span>
    </a>
  </li>`
}

type HotelPage = { title: LangText; event: string; path: string }

function addHotelPage(pages: Pages, file: string, { title, event, path }: HotelPage): void {
  pages.add(addresses.HOTELS_URL + file, ({ origin, t }) => {
    const redirectURL = origin + addresses.HOTELS_URL + path
    const hit = { eventName: event, adobeAnalyticsType: 'action', eventParams: {}, redirectURL }
    return { title: t(title), body: postButton(hit, t(hotel)) }
  })
}
