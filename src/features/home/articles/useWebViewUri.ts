import { useEffect, useState } from 'react'
import { findLogin } from '@/core/session/session'
import { useAppSelector } from '@/core/state'
import type { ZarvoJson } from '@/features/settings/switches/zarvoJsonService'
import { addReader, getArticleAddress } from './articleAddress'

export type ArticleRequest = {
  /** The article; without one the page lists them all. */
  postId?: string | number
  catId?: string | number
  /** The remote switches as they were when the page was asked for; without them those of now count. */
  zarvoJson?: ZarvoJson | null
  /** A ready address, in place of the one of the article. */
  isDeeplink?: string
}

/** The page to load, once it is known who reads. It stays while the member's profile loads anew. */
export function useWebViewUri({
  isDeeplink,
  zarvoJson,
  ...article
}: ArticleRequest): string | null {
  const page = isDeeplink ?? getArticleAddress(article, zarvoJson)
  const memberId = useAppSelector(state => state.memberProfile.memberProfile?.content?.memberId)
  const [known, setKnown] = useState<{ page: string; address: string } | null>(null)

  useEffect(() => {
    let isOver = false
    async function find() {
      const loginToken = memberId ? await findLogin() : null
      if (isOver) return
      const address = loginToken ? addReader(page, loginToken) : page
      setKnown(last => (last?.page === page && !loginToken ? last : { page, address }))
    }
    void find()
    return () => {
      isOver = true
    }
  }, [page, memberId])
  return known && known.address
}
