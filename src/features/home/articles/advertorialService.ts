import type { LangText } from '@/core/database/records'
import { noCacheHeader } from '@/core/requests/headers'
import { request } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'

/** An article as the home page announces it. */
export type Story = {
  postId: number
  categoryId: number
  thumbnail: LangText
  headline: LangText
}

type StoryList = { storyList?: Story[] }

/** The two services that publish articles; the remote switches tell which one counts. */
export const advertorialService = {
  async fetchAdvertorial(): Promise<StoryList> {
    const url = `${urls.advertorialUrl}home.json`
    return request({ method: 'GET', url, headers: noCacheHeader })
  },
  /** Stories of all topics. */
  async fetchQVAdvertorial(): Promise<{ content?: StoryList | null }> {
    const url = `${urls.advertorialQVUrl}api/home.json`
    return request({ method: 'POST', url, headers: noCacheHeader, data: { topicList: [] } })
  },
}
