/*
 * Serves the articles as JSON and registers their web pages. Both JSON routes build their entries
 * with toStory: the older one sends every article as a bare object, the newer one can filter by
 * topic and wraps its list with success.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify'
import { addresses } from '../../addresses'
import { fieldsOf } from '../../core/bodies'
import type { Context } from '../../core/context'
import { success } from '../../core/replies'
import { articles, type Article } from '../../world/articles'
import { sameText } from '../../world/texts'
import { addArticlePages } from './articlePages'
import type { Pages } from './page'

const [newer, older] = [addresses.QV_ADVERTORIAL_API_URL, addresses.ADVERTORIAL_API_URL]

/** The newer and the older article service; the older one has the number of the article in the query. */
export function addArticles(app: FastifyInstance, pages: Pages, context: Context): void {
  // The origin is taken from each request, because the picture addresses in the stories are
  // absolute.
  const storiesFor = (request: FastifyRequest, list: readonly Article[]) =>
    list.map(article => toStory(article, context.origin(request)))

  app.get(`${older}home.json`, request => ({ storyList: storiesFor(request, articles) }))
  app.post(`${newer}api/home.json`, request => {
    const wanted: unknown = fieldsOf(request).topicList
    // A missing, malformed or empty topicList selects everything. Topics are compared strictly, so
    // the text '2' does not match topic 2.
    const isWanted = ({ topicId }: Article) =>
      !Array.isArray(wanted) || wanted.length === 0 || wanted.includes(topicId)
    return success({ storyList: storiesFor(request, articles.filter(isWanted)) })
  })
  addArticlePages(pages, context)
}

/**
 * The headline keeps its languages, as no language is chosen here.
 */
function toStory({ id, topicId, picture, title }: Article, origin: string) {
  return {
    postId: id,
    categoryId: topicId,
    thumbnail: sameText(`${origin}/pictures/articles/${picture}.jpg?w=600`),
    headline: title,
  }
}
