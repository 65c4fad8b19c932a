import { useEffect, useState } from 'react'
import { findLogin } from '@/core/session/session'
import { useAppSelector } from '@/core/state'
import type { ZarvoJson } from '@/features/settings/switches/zarvoJsonService'
import { addReader, getArticleAddress } from './articleAddress'

export type ArticleRequest = {
  /** The article's id; without it the page lists all articles. */
  postId?: string | number
  catId?: string | number
  /** The remote switches when the page was requested; by default the current ones. */
  zarvoJson?: ZarvoJson | null
  /** A complete address to use instead. */
  isDeeplink?: string
}

/** Known as soon as the reader is. It does not change while the member's profile is loaded again. */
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
