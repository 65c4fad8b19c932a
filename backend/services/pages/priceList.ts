import type { LangText } from '../../world/texts'
import { html, type Html } from './html'
import type { PageRequest } from './page'

export type Priced = {
  /** The path of the picture. */
  picture?: string
  name: LangText
  price: LangText
  before?: string
  /** The link of the item, and a message that is posted to the app. */
  link?: string
  message?: object
  /** The link to buy it. */
  order?: { link: string; label: LangText }
}

/** The items of a page with their prices. */
export function listPrices(items: readonly Priced[], { origin, t }: PageRequest): Html {
  return html`<ul class="prices">
    ${items.map(({ picture, name, price, before, link, message, order }) => {
      const look = html`${picture && html`<img src="${origin}/pictures/${picture}.jpg?w=400" alt="" />`}
        <div>
          ${t(name)}
          <p><b>${t(price)}</b> ${before && html`<s>${before}</s>`}</p>
        </div>`
      return html`<li>
        ${
          link
            ? html`<a href="${link}" ${message && html`data-message="${JSON.stringify(message)}"`}
                >${look}</a
              >`
            : look
        }
        ${order && html`<a class="order" href="${order.link}">${t(order.label)}</a>`}
      </li>`
    })}
  </ul>`
}

const group = (amount: number, minimumFractionDigits = 0) =>
  amount.toLocaleString('en', { minimumFractionDigits })

export const toDollars = (amount: number) => `HK$${group(amount, Number.isInteger(amount) ? 0 : 2)}`

export function toPoints(points: number): LangText {
  return { en: `${group(points)} points`, tc: `${group(points)}分`, sc: `${group(points)} 分` }
}
