import { addresses } from '../../addresses'
import { textOf } from '../../core/bodies'
import { text, type LangText } from '../../world/texts'
import { html } from './html'
import type { PageRequest, Pages } from './page'

type Article = { picture: string; title: LangText }

/** By the number of the post. */
const articles: Record<string, Article> = {
  101: {
    picture: 'five-quiet-corners',
    title: text(
      'Five quiet corners for a long, slow coffee',
      '五個靜謐角落，慢慢喝一杯咖啡',
      '五个静谧角落，慢慢喝一杯咖啡',
    ),
  },
  102: {
    picture: 'clay-by-hand',
    title: text(
      'Clay, shaped by hand: three studios to visit this weekend',
      '親手捏出的器皿：本週末值得一訪的三間陶藝工作室',
      '亲手捏出的器皿：本周末值得一访的三间陶艺工作室',
    ),
  },
  103: {
    picture: 'plants-for-small-flats',
    title: text('Plants for small flats', '小單位，大綠意', '小户型，大绿意'),
  },
  104: {
    picture: 'packing-light',
    title: text('Two days, one small bag', '兩日行程，一個小包', '两日行程，一个小包'),
  },
}

/** The newer article service and the older one, which keeps the number in the query. */
export function addArticles(pages: Pages): void {
  const [newer, older] = [addresses.QV_ADVERTORIAL_API_URL, addresses.ADVERTORIAL_API_URL]
  const idInPath = ({ request }: PageRequest) => (request.params as { id: string }).id
  pages.add(`${newer}web`, page => showList(page, id => `${newer}web/${id}`))
  pages.add(`${newer}web/:id`, page => showArticle(page, idInPath(page)))
  pages.add(`${older}index.html`, page => showList(page, id => `${older}detail_page.html?id=${id}`))
  pages.add(`${older}detail_page.html`, page => showArticle(page, textOf(page.query, 'id')))
}

function showList({ t, language }: PageRequest, addressOf: (id: string) => string) {
  const links = Object.entries(articles).map(([id, { title }]) => {
    const address = addressOf(id)
    const link = `${address}${address.includes('?') ? '&' : '?'}lang=${language}`
    return html`<li><a href="${link}">${t(title)}</a></li>`
  })
  return {
    title: t({ en: 'Stories', tc: '城中熱話', sc: '城中热点' }),
    body: html`<ul>
      ${links}
    </ul>`,
  }
}

function showArticle({ origin, t }: PageRequest, id: string) {
  const article = Object.hasOwn(articles, id) ? articles[id] : undefined
  if (!article) return null
  const picture = `${origin}/pictures/articles/${article.picture}.jpg?w=780`
  return { title: t(article.title), body: html`<img src="${picture}" alt="" />` }
}
