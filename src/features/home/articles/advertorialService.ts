import { noCacheHeader } from '@/core/requests/headers'
import { id, langText, list, optional, or, shape, type ValueOf } from '@/core/requests/readers'
import { request, unasked } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'

const story = shape({
  postId: id,
  /** 0 for none. */
  categoryId: or(id, 0),
  thumbnail: optional(langText),
  headline: langText,
})
/** A link to an article on the home page. */
export type Story = ValueOf<typeof story>

const storyList = shape({ storyList: list(story) })

const headers = noCacheHeader

/** The two services that publish articles; the remote switches select one of them. */
export const advertorialService = {
  async fetchAdvertorial() {
    const url = `${urls.advertorialUrl}home.json`
    return request({ method: 'GET', url, headers }, storyList, unasked)
  },
  /** Stories of all topics. */
  async fetchQVAdvertorial() {
    const url = `${urls.advertorialQVUrl}api/home.json`
    const data = { topicList: [] }
    const record = { method: 'POST', url, headers, data } as const
    return request(record, shape({ content: storyList }), unasked)
  },
}
