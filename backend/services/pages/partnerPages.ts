import { addresses } from '../../addresses'
import { textOf } from '../../core/bodies'
import type { Context } from '../../core/context'
import { findSession } from '../../core/sessions'
import { sameText, text, type LangText } from '../../world/texts'
import { html } from './html'
import { memberNumber, postButton, type PageRequest, type Pages } from './page'
import { listPrices, type Priced } from './priceList'

/** The hotels and the partners' sites. */
export function addPartnerPages(pages: Pages, context: Context): void {
  addHotelPage(pages, 'table-booking/table-booking.html', {
    title: text('Book a Table', '餐廳訂座', '餐厅订座'),
    picture: 'dining/petit-coquillage-interior',
    words: text(
      'Breakfast over the harbour, dinner by candlelight.',
      '在海港旁享用早餐，在燭光下共進晚餐。',
      '在海港边享用早餐，在烛光下共进晚餐。',
    ),
    event: 'click_hotel_booking',
  })
  addHotelPage(pages, 'food-ordering/food-ordering.html', {
    title: text('Order to Collect', '美食自取', '美食自取'),
    picture: 'dining/harbour-paella',
    words: text(
      'The hotel’s kitchen cooks for your table at home.',
      '酒店廚房為您炮製外帶佳餚。',
      '酒店厨房为您烹制外带佳肴。',
    ),
    event: 'click_hotel_foodordering',
  })
  const showMenu = (page: PageRequest) => {
    const member = findSession(context.world, textOf(page.query, 'memberToken'))
    return {
      title: page.t(hotel),
      picture: 'malls/harlune-quay-cover',
      body: html`${member && html`<p>${page.t(memberNumber)}${member.memberId}</p>`}
      ${listPrices(menu, page)}`,
    }
  }
  pages.add(`${addresses.HOTELS_URL}home/*`, showMenu)
  // The address for members.
  pages.add(`${addresses.HOTELS_URL}MallMemberLogin`, showMenu)

  const partners = [
    {
      path: addresses.FUEL_PARTNER_URL,
      title: text('Fuel Points', '入油積分', '加油积分'),
      picture: 'parking/hall-terracotta',
      rate: text('1,000 points: HK$50 of fuel', '1,000分：HK$50 燃油', '1,000 分：HK$50 燃油'),
    },
    {
      path: addresses.BANK_PARTNER_URL,
      title: text('Partner Bank', '合作銀行', '合作银行'),
      picture: 'rewards/shopping-coupon',
      rate: text('10 bank points: 1 point', '10銀行積分：1分', '10 银行积分：1 分'),
    },
  ]
  partners.forEach(({ path, title, picture, rate }) => {
    const rates = text('Rates', '換算率', '兑换率')
    pages.add(path, ({ t }) => ({
      title: t(title),
      picture,
      body: html`<a class="main" href="${path}rates.html">${t(rates)}</a>`,
    }))
    pages.add(`${path}rates.html`, ({ t }) => ({
      title: t(title),
      picture,
      body: html`<p>${t(rate)}</p>`,
    }))
  })
}

const hotel = text('Harlune Hotel', '海弦酒店', '海弦酒店')

const menu: Priced[] = [
  {
    picture: 'dining/harbour-paella',
    name: text('Seafood paella for two', '海鮮飯（二人份）', '海鲜饭（双人份）'),
    price: sameText('HK$328'),
  },
  {
    picture: 'dining/garden-bowl',
    name: text('Garden bowl', '田園沙律碗', '田园沙拉碗'),
    price: sameText('HK$98'),
  },
  {
    picture: 'dining/berry-tart',
    name: text('Berry tart', '雜莓撻', '莓果挞'),
    price: sameText('HK$68'),
  },
]

type HotelPage = { title: LangText; picture: string; words: LangText; event: string }

function addHotelPage(pages: Pages, file: string, { event, title, words, picture }: HotelPage) {
  pages.add(addresses.HOTELS_URL + file, ({ origin, t }) => {
    // The app replaces "home/" with the address for members.
    const redirectURL = `${origin}${addresses.HOTELS_URL}home/`
    const hit = { eventName: event, adobeAnalyticsType: 'action', eventParams: {}, redirectURL }
    return {
      title: t(title),
      picture,
      body: html`<p>${t(words)}</p>
        ${postButton(hit, t(hotel))}`,
    }
  })
}
