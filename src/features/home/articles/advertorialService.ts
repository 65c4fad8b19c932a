import { noCacheHeader } from '@/core/requests/headers'
import { id, langText, list, optional, or, shape, type ValueOf } from '@/core/requests/readers'
import { request } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'

const story = shape({
  postId: id,
  /** 0 for none. */
  categoryId: or(id, 0),
  thumbnail: optional(langText),
  headline: langText,
})
/** An article as the home page announces it. */
export type Story = ValueOf<typeof story>

const storyList = shape({ storyList: list(story) })

const headers = noCacheHeader

/** The home page can do without articles: no alert may cover it for them. */
const silently = { isSilent: true }

/** The two services that publish articles; the remote switches tell which one counts. */
export const advertorialService = {
  async fetchAdvertorial() {
    const url = `${urls.advertorialUrl}home.json`
    return request({ method: 'GET', url, headers }, storyList, silently)
  },
  /** Stories of all topics. */
  async fetchQVAdvertorial() {
    const url = `${urls.advertorialQVUrl}api/home.json`
    const data = { topicList: [] }
    const record = { method: 'POST', url, headers, data } as const
    return request(record, shape({ content: storyList }), silently)
  },
}
