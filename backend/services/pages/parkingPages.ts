import { malls } from '../../world/malls'
import { mallOffers } from '../../world/offers'
import { PRICE_OF_A_QUARTER } from '../../world/parkedCars'
import { parkingGiftsOf, type ParkingGift } from '../../world/parkingGifts'
import { text, type LangText } from '../../world/texts'
import { html } from './html'
import type { Pages } from './page'
import { listPrices, toDollars, toPoints } from './priceList'

const halls = ['hall-petrol', 'hall-terracotta', 'hall-sage']

/** The parking fees of a mall, and the offers of free hours. */
export function addParkingPages(pages: Pages): void {
  pages.add('/pages/malls/:key/parking.html', page => {
    const { key } = page.request.params as { key: string }
    const mall = malls.find(candidate => candidate.key === key)
    if (!mall) return null
    const { t } = page
    const offers = mallOffers.filter(
      ({ mallId, picture }) => mallId === mall.id && picture === 'rewards/parking-two-hours',
    )
    const gifts = parkingGiftsOf(mall.id).map(gift => ({ name: gift.name, price: priceOf(gift) }))
    return {
      title: t(text('Parking Offers', '泊車優惠', '停车优惠')),
      picture: `parking/${halls[mall.id % halls.length]}`,
      body: html`<p>${t(mall.name)}${t(fee)}</p>
        ${offers.map(
          ({ title, detail }) =>
            html`<h2>${t(title)}</h2>
              <p>${t(detail)}</p>`,
        )}
        ${gifts.length > 0 && html`<h2>${t(freeHours)}</h2>`} ${listPrices(gifts, page)}`,
    }
  })
}

const quarter = toDollars(PRICE_OF_A_QUARTER)
const fee = text(
  `: ${quarter} for every quarter of an hour.`,
  `：每十五分鐘 ${quarter}。`,
  `：每十五分钟 ${quarter}。`,
)
const freeHours = text('Free hours for members', '會員免費時數', '会员免费时长')

function priceOf(gift: ParkingGift): LangText {
  if (gift.kind === 'B') return toPoints(gift.points)
  const spending = toDollars(gift.spending)
  return text(
    `${spending} spent here that day`,
    `即日於商場消費滿 ${spending}`,
    `当天在商场消费满 ${spending}`,
  )
}
