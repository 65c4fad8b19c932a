import { useState } from 'react'
import { getParamFromUrl } from '@/core/requests/webPageParameters'

/** What an address says about the app's header over its page; null when it says nothing. */
function readHeaderParameter(url: string): string | null {
  try {
    return getParamFromUrl(url, 'header')
  } catch {
    return null
  }
}

/**
 * Whether the header shows. The last page that said something decides; a browser opened with
 * `hideNavHeader` stays without header until a page asks for it, one opened with false always has it.
 */
export function isHeaderVisible(
  hideNavHeader: boolean | undefined,
  lastParameter: string | null,
): boolean {
  return !(hideNavHeader ?? lastParameter) || lastParameter === 'true'
}

/**
 * Follows the `header` parameter of the pages that a browser shows. `visit` changes when it is asked
 * for another one, for which nothing holds that was said before.
 */
export function usePageHeader(hideNavHeader: boolean | undefined, visit = 0) {
  const [last, setLast] = useState<{ visit: number; parameter: string } | null>(null)
  const lastParameter = last?.visit === visit ? last.parameter : null
  const setLastParameter = (parameter: string) => setLast({ visit, parameter })
  const [isCovered, setIsCovered] = useState(false)

  function follow(url: string): string | null {
    const parameter = readHeaderParameter(url)
    if (parameter !== null) setLastParameter(parameter)
    return parameter
  }

  return {
    isVisible: isHeaderVisible(hideNavHeader, lastParameter),
    /** A page that asks for another header stays covered until it has loaded. */
    isCovered,
    navigate: (url: string) => setIsCovered(Boolean(follow(url))),
    startLoading: (url: string) => void follow(url),
    uncover: () => setIsCovered(false),
    show: () => setLastParameter('true'),
  }
}
