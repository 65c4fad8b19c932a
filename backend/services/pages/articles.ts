import type { FastifyInstance, FastifyRequest } from 'fastify'
import { addresses } from '../../addresses'
import { fieldsOf, numberOf, textOf } from '../../core/bodies'
import type { Context } from '../../core/context'
import { success } from '../../core/replies'
import { findSession } from '../../core/sessions'
import { articles, type Article } from '../../world/articles'
import { sameText, type LangText } from '../../world/texts'
import { topics } from '../../world/topics'
import { html, type Html } from './html'
import { closeButton, postAtStart, postButton, type PageRequest, type Pages } from './page'

const [newer, older] = [addresses.QV_ADVERTORIAL_API_URL, addresses.ADVERTORIAL_API_URL]

/** The newer article service and the older one, which keeps the number of an article in the query. */
export function addArticles(app: FastifyInstance, pages: Pages, context: Context): void {
  const storiesFor = (request: FastifyRequest, list: readonly Article[]) =>
    list.map(article => toStory(article, context.origin(request)))

  app.get(`${older}home.json`, request => ({ storyList: storiesFor(request, articles) }))
  app.post(`${newer}api/home.json`, request => {
    const wanted: unknown = fieldsOf(request).topicList
    const isWanted = ({ topicId }: Article) =>
      !Array.isArray(wanted) || wanted.length === 0 || wanted.includes(topicId)
    return success({ storyList: storiesFor(request, articles.filter(isWanted)) })
  })

  const idInPath = ({ request }: PageRequest) => (request.params as { id: string }).id
  pages.add(`${newer}web`, page => showList(page, context, id => `${newer}web/${id}?`))
  pages.add(`${newer}web/:id`, page => showArticle(page, idInPath(page)))
  pages.add(`${older}index.html`, page =>
    showList(page, context, id => `${older}detail_page.html?id=${id}&`),
  )
  pages.add(`${older}detail_page.html`, page => showArticle(page, textOf(page.query, 'id')))
}

function toStory({ id, topicId, picture, title }: Article, origin: string) {
  return {
    postId: id,
    categoryId: topicId,
    thumbnail: sameText(`${origin}/pictures/articles/${picture}.jpg?w=600`),
    headline: title,
  }
}

/** The topics that a member has chosen come first. */
function showList(page: PageRequest, { world }: Context, addressOf: (id: number) => string) {
  const { query, t, language, origin } = page
  const topicId = numberOf(query, 'cateId') ?? 0
  const liked = findSession(world, textOf(query, 'xApiToken'))?.account.topicIds ?? []
  const rank = (article: Article) => (liked.includes(article.topicId) ? 0 : 1)
  const list = articles
    .filter(article => topicId === 0 || article.topicId === topicId)
    .sort((one, other) => rank(one) - rank(other))
  return {
    title: t({ en: 'Stories', tc: '城中熱話', sc: '城中热点' }),
    body: html`${closeButton(t)}
      <ul>
        ${list.map(
          ({ id, picture, title }) =>
            html`<li>
              <a href="${addressOf(id)}lang=${language}">
                <img src="${origin}/pictures/articles/${picture}.jpg?w=780" alt="" />
                ${t(title)}
              </a>
            </li>`,
        )}
      </ul>
      ${reportVisit('list')}`,
  }
}

function showArticle({ origin, t }: PageRequest, id: string) {
  const article = articles.find(candidate => String(candidate.id) === id)
  if (!article) return null
  const { topicId, picture, title, paragraphs, more } = article
  const link = more.startsWith('/') ? origin + more : more
  const sharing = `${id}_${topicId}_${t(title)}`
  const read = JSON.stringify([t(topics.get(topicId)!)])
  return {
    title: t(title),
    body: html`<p class="actions">
        ${postButton({ eventName: 'closeWebView' }, t(close))}
        ${postButton({ eventName: 'sharingClicked', eventParams: sharing }, t(share))}
      </p>
      <img src="${origin}/pictures/articles/${picture}.jpg?w=780" alt="" />
      ${paragraphs.map(paragraph => html`<p>${t(paragraph)}</p>`)}
      <p class="actions">
        ${postButton({ eventName: 'viewMorePress', eventParams: link }, t(findOut))}
        ${postButton({ eventName: 'saveFeedback', eventParams: read }, t(like))}
      </p>
      ${reportVisit('details', id)}`,
  }
}

/** The page view, and the start of the time that somebody spends reading. */
function reportVisit(page: 'list' | 'details', id = ''): Html {
  const name = page === 'list' ? 'article_listing' : 'article_details'
  const eventParams = {
    'digitalData.page.category.siteSection': 'articles',
    'digitalData.page.pageInfo.pageName': name,
    ...(id && { 'digitalData.page.articleID': id }),
  }
  const start = `${page}_${new Date().toISOString()}_${id}`
  return html`${postAtStart({ adobeAnalyticsType: 'page', eventName: name, eventParams })}
  ${postAtStart({ eventName: 'session_timer_start', eventParams: start })}`
}

const close: LangText = { en: 'Close', tc: '關閉', sc: '关闭' }
const share: LangText = { en: 'Share', tc: '分享', sc: '分享' }
const findOut: LangText = { en: 'Find out more', tc: '了解更多', sc: '了解更多' }
const like: LangText = { en: 'More like this', tc: '想看更多同類文章', sc: '想看更多同类文章' }
