import { useState } from 'react'
import { getParamFromUrl } from '@/core/requests/webPageParameters'

/** The `header` parameter of an address; null if it has none. */
function readHeaderParameter(url: string): string | null {
  try {
    return getParamFromUrl(url, 'header')
  } catch {
    return null
  }
}

/** With `hideNavHeader` true there is no header until a page asks for it; with false there always is. */
export function isHeaderVisible(
  hideNavHeader: boolean | undefined,
  lastParameter: string | null,
): boolean {
  return !(hideNavHeader ?? lastParameter) || lastParameter === 'true'
}

/** `visit` changes when the app opens another address, which discards the parameters of earlier pages. */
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
