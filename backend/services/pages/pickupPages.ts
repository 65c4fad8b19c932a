import { addresses, PICKUP_PARTNER_PATH } from '../../addresses'
import { numberOf, textOf } from '../../core/bodies'
import type { Context } from '../../core/context'
import { findSession } from '../../core/sessions'
import { pickupPictureOf } from '../../world/restaurants'
import { storesOf } from '../../world/stores'
import { text } from '../../world/texts'
import { html } from './html'
import { memberNumber, type PageRequest, type Pages } from './page'

const base = addresses.DINING_PICKUP_API_URL
const shopNames = text('Food to collect', '美食自取', '美食自取')

/** The restaurants' pages for orders, with an address for members. */
export function addPickupPages(pages: Pages, context: Context): void {
  const show = ({ query, t, language }: PageRequest) => {
    const shopId = numberOf(query, 'shop') ?? 0
    const shop = storesOf(Math.floor(shopId / 1000)).find(({ id }) => id === shopId)
    const member = findSession(context.world, textOf(query, 'memberToken'))
    const order = text('Order now', '立即點餐', '立即点餐')
    const dish = shop && pickupPictureOf(shop)
    const body = html`${member && html`<p>${t(memberNumber)}${member.memberId}</p>`}
      <a class="main" href="${PICKUP_PARTNER_PATH}order.html?lang=${language}">${t(order)}</a>`
    return { title: t(shop?.brand.name ?? shopNames), picture: dish && `dining/${dish}`, body }
  }
  pages.add(`${base}/home/*`, show)
  pages.add(`${base}/MallMemberLogin`, show)
}
