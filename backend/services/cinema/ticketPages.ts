import { addresses } from '../../addresses'
import { textOf } from '../../core/bodies'
import { filmsOf, showingsOf } from '../../world/films'
import { malls } from '../../world/malls'
import { html } from '../pages/html'
import type { Pages } from '../pages/page'

/** The ticket pages of the cinema chain, one for each showing. */
export function addTicketPages(pages: Pages): void {
  pages.add(`${addresses.CINEMA_TICKETING_URL}/:language/ticketing/overview`, page => {
    const { query, t } = page
    const mall = malls.find(({ key }) => key === textOf(query, 'cid'))
    if (!mall) return null
    const showings = filmsOf(mall.id).flatMap(film =>
      showingsOf(mall.id, film).map(showing => ({ film, ...showing })),
    )
    const showing = showings.find(({ id }) => id === textOf(query, 'sid'))
    if (!showing) return { title: t(tickets), body: html`<p>${t(hasBegun)}</p>` }

    const { film, freeSeats, house, start } = showing
    const hall = { en: `House ${house}`, tc: `${house}號院`, sc: `${house}号厅` }
    const percent = Math.round(freeSeats * 100)
    const seats = {
      en: `${percent}% of the seats are free`,
      tc: `尚餘${percent}%座位`,
      sc: `剩余${percent}%座位`,
    }
    const body = html`<ul>
      <li>${t(mall.name)} · ${t(hall)}</li>
      <li>${start.format('DD/MM/YYYY HH:mm')}</li>
      <li>${t(seats)}</li>
    </ul>`
    return { title: t(film.title), picture: `films/${film.id}`, body }
  })
}

const tickets = { en: 'Tickets', tc: '購票', sc: '购票' }
const hasBegun = {
  en: 'This showing has begun. Please choose another one.',
  tc: '此場次已開場，請選擇其他場次。',
  sc: '该场次已开场，请选择其他场次。',
}
