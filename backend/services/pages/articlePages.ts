/*
 * Builds the list of articles and the page of a single article, and registers both under the newer
 * and the older address. The same functions serve both services; a Place tells them where their
 * links should lead. Nothing is remembered between requests: the language, the reader and the
 * chosen topic travel in the query of each link made by linkTo. Each page also posts messages to
 * the app, for the visit, the reading time and its buttons.
 */
import { addresses } from '../../addresses'
import { fieldsOf, numberOf, textOf } from '../../core/bodies'
import type { Context } from '../../core/context'
import { findSession } from '../../core/sessions'
import { articles, type Article } from '../../world/articles'
import type { LangText } from '../../world/texts'
import { topics } from '../../world/topics'
import { iconButton, showBar } from './bar'
import { html, type Html } from './html'
import { postAtStart, postButton, type Page, type PageRequest, type Pages } from './page'

/**
 * Paths are appended to these directly, so a slash between them has to be part of the address.
 */
const [newer, older] = [addresses.QV_ADVERTORIAL_API_URL, addresses.ADVERTORIAL_API_URL]

/** The addresses of the list and of the articles, in one of the two services. */
type Place = { list: string; article: (id: number) => string }

const newerPlace: Place = { list: `${newer}web`, article: id => `${newer}web/${id}` }
const olderPlace: Place = {
  list: `${older}index.html`,
  // The older service has one address for every article, so the id is ignored here and reaches the
  // page through the query.
  article: () => `${older}detail_page.html`,
}

/** The articles as a web app, which is shown without a header of the app. */
export function addArticlePages(pages: Pages, context: Context): void {
  // The parameters of the path are passed as if they were a body, so the same readers can be used
  // for them as for other fields.
  const idInPath = ({ request }: PageRequest) => textOf(fieldsOf({ body: request.params }), 'id')
  pages.add(newerPlace.list, page => showList(page, newerPlace, context))
  pages.add(`${newerPlace.list}/:id`, page => showArticle(page, newerPlace, idInPath(page)))
  pages.add(olderPlace.list, page => showList(page, olderPlace, context))
  // The 0 is only a filler, as this address is the same for each id.
  pages.add(olderPlace.article(0), page => showArticle(page, olderPlace, textOf(page.query, 'id')))
}

/** A link inside the web app, which keeps the language and the reader. */
function linkTo({ query, language }: PageRequest, path: string, fields: Record<string, number>) {
  // These two identify the reader. A link without them would lose the favourite topics on the next
  // page.
  const kept = ['xApiKey', 'xApiToken'].map(name => [name, textOf(query, name)] as const)
  const texts = Object.entries(fields).map(([name, value]) => [name, String(value)] as const)
  // Empty values are left out, so a visitor without a key or token gets no empty parameters in the
  // address.
  const all = [['lang', language] as const, ...texts, ...kept.filter(([, value]) => value)]
  // URLSearchParams encodes the values. The inner copy turns the read-only pairs into plain
  // arrays, which its type requires.
  return `${path}?${new URLSearchParams(all.map(field => [...field])).toString()}`
}

/** Articles about the member's favourite topics come first. */
function showList(page: PageRequest, place: Place, { world }: Context): Page {
  const { query, t } = page
  // Topic 0 means all topics and is also used when the query has none.
  const topicId = numberOf(query, 'cateId') ?? 0
  // Without a session there are no favourites, every article has the same rank and the order stays
  // as it was.
  const liked = findSession(world, textOf(query, 'xApiToken'))?.account.topicIds ?? []
  const rank = (article: Article) => (liked.includes(article.topicId) ? 0 : 1)
  // The filter makes a new array, so sorting does not reorder the shared articles. Sorting is
  // stable: with topic 1 liked, articles of topics 2, 1, 3, 1 come out as 1, 1, 2, 3, each group
  // in its old order.
  const list = articles
    .filter(article => topicId === 0 || article.topicId === topicId)
    .sort((one, other) => rank(one) - rank(other))
  // Topics without an article are left out, so none of the offered links leads to an empty list.
  const offered = [...topics].filter(([id]) => articles.some(article => article.topicId === id))
  const pills: [number, LangText][] = [[0, all], ...offered]
  return {
    title: t(stories),
    stylesheet: 'articles.css',
    body: html`${showStoryBar(page)}
      <main>
        <nav>
          ${pills.map(
            ([id, name]) =>
              html`<a
                href="${linkTo(page, place.list, { cateId: id })}"
                ${id === topicId && html`aria-current="page"`}
                >${t(name)}</a
              >`,
          )}
        </nav>
        ${showStories(page, place, list, topicId, 'lead')}
      </main>
      ${reportVisit('list')}`,
  }
}

function showArticle(page: PageRequest, place: Place, id: string): Page | null {
  const { origin, t, query } = page
  // Ids are compared as texts, so 07 does not find article 7, and a missing id finds nothing and
  // gives null.
  const article = articles.find(candidate => String(candidate.id) === id)
  if (!article) return null
  const { topicId, picture, title, paragraphs, more } = article
  // A path within this site needs the origin in front, because the app receives the link as bare
  // text. A full address stays as it is.
  const link = more.startsWith('/') ? origin + more : more
  const read = JSON.stringify([t(topics.get(topicId)!)])
  // The topic of the list the reader came from. It is null if the page was opened directly, while
  // 0 is a real value for the full list, so the test for the back link has to compare with null.
  const listed = numberOf(query, 'from')
  const others = articles.filter(other => other !== article)
  // Articles on the same topic come first and others fill up to three: with one on the same topic,
  // two others follow.
  const next = [
    ...others.filter(other => other.topicId === topicId),
    ...others.filter(other => other.topicId !== topicId),
  ].slice(0, 3)
  return {
    title: t(title),
    stylesheet: 'articles.css',
    body: html`${showStoryBar(page, {
        back: listed !== null && linkTo(page, place.list, { cateId: listed }),
        sharing: `${id}_${topicId}_${t(title)}`,
      })}
      <main>
        <img src="${origin}/pictures/articles/${picture}.jpg?w=780" alt="" />
        <p class="topic">${t(topics.get(topicId)!)}</p>
        <h1>${t(title)}</h1>
        ${paragraphs.map(paragraph => html`<p>${t(paragraph)}</p>`)}
        <div class="actions">
          ${postButton({ eventName: 'viewMorePress', eventParams: link }, t(findOut))}
          ${postButton({ eventName: 'saveFeedback', eventParams: read }, t(like))}
        </div>
        <h2>${t(readOn)}</h2>
        ${showStories(page, place, next, listed ?? 0)}
      </main>
      ${reportVisit('details', id)}`,
  }
}

/**
 * The from value goes into each link, so the back link still leads to the first list after several
 * articles. An article opened directly passes 0, so the next one leads back to the full list.
 */
function showStories(
  page: PageRequest,
  place: Place,
  list: readonly Article[],
  from: number,
  look = '',
): Html {
  const { origin, t } = page
  return html`<ul class="${look}">
    ${list.map(
      ({ id, topicId, picture, title }) =>
        html`<li>
          <a href="${linkTo(page, place.article(id), { cateId: topicId, id, from })}">
            <img src="${origin}/pictures/articles/${picture}.jpg?w=780" alt="" />
            <span>
              ${t(title)}
              <small class="topic">${t(topics.get(topicId)!)}</small>
            </span>
          </a>
        </li>`,
    )}
  </ul>`
}

/**
 * False is allowed for back because the caller writes it as a condition with &&.
 */
type Ways = { back?: string | false; sharing?: string }

/**
 * The list passes no ways and gets a bar with the title alone. Sharing is compared with undefined,
 * so even an empty text would show its button.
 */
function showStoryBar({ t }: PageRequest, { back, sharing }: Ways = {}): Html {
  return showBar(html`<strong>${t(stories)}</strong>`, t, {
    start:
      Boolean(back) &&
      html`<a class="icon" href="${back}" aria-label="${t(goBack)}">
        <svg viewBox="0 0 24 24"><path d="M19.5 12H5m6-6.5L4.5 12l6.5 6.5" /></svg>
      </a>`,
    end:
      sharing !== undefined &&
      iconButton(
        { eventName: 'sharingClicked', eventParams: sharing },
        t(share),
        'M12 14.5V4M8 7.5l4-4 4 4m-8 3H6A1.5 1.5 0 0 0 4.5 12v7A1.5 1.5 0 0 0 6 20.5h12a1.5 1.5 0 0 0 1.5-1.5v-7a1.5 1.5 0 0 0-1.5-1.5h-2',
      ),
  })
}

/** Reports a page view, and the start of the reading time. */
function reportVisit(page: 'list' | 'details', id = ''): Html {
  const name = page === 'list' ? 'article_listing' : 'article_details'
  // On the list the id is empty and the spread adds nothing, so the report has no article key at
  // all.
  const eventParams = {
    'digitalData.page.category.siteSection': 'articles',
    'digitalData.page.pageInfo.pageName': name,
    ...(id && { 'digitalData.page.articleID': id }),
  }
  // Page, time and id are joined by underscores. The list has no id, so its text ends with an
  // underscore.
  const start = `${page}_${new Date().toISOString()}_${id}`
  return html`${postAtStart({ adobeAnalyticsType: 'page', eventName: name, eventParams })}
  ${postAtStart({ eventName: 'session_timer_start', eventParams: start })}`
}

const stories: LangText = { en: 'WHAT’S HOT', tc: '城中熱話', sc: '城中热点' }
/**
 * The function linkTo has a local all of its own; the first pill in showList uses this one.
 */
const all: LangText = { en: 'All', tc: '全部', sc: '全部' }
const goBack: LangText = { en: 'Back', tc: '返回', sc: '返回' }
const share: LangText = { en: 'Share', tc: '分享', sc: '分享' }
const findOut: LangText = { en: 'Find out more', tc: '了解更多', sc: '了解更多' }
const like: LangText = { en: 'More like this', tc: '想看更多同類文章', sc: '想看更多同类文章' }
const readOn: LangText = { en: 'Read on', tc: '繼續閱讀', sc: '继续阅读' }
