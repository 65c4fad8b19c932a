import { useDeferredValue, useState } from 'react'
import { useMayLoad } from '@/core/splash'

export type Feed<Item> = {
  items: readonly Item[] | null
  hasFailed: boolean
}

type Slice = { isLoading: boolean; hasFailed: boolean }

/** Whether the page has requested its lists, which it does after its first rendering. */
export function useIsFeedAsked(): boolean {
  const mayLoad = useMayLoad()
  const [couldLoad, setCouldLoad] = useState(mayLoad)
  if (mayLoad && !couldLoad) setCouldLoad(true)
  return useDeferredValue(couldLoad, false)
}

/**
 * Keeps the previous items while the list is loaded again, and after a failure; null if there were none. Use
 * it in a component that is created again for each mall.
 */
export function useFeedList<Item>(
  list: readonly Item[],
  { isLoading, hasFailed }: Slice,
): Feed<Item> {
  // Before the request, the slice holds the items of another mall.
  const isAsked = useIsFeedAsked()
  const [last, setLast] = useState<readonly Item[] | null>(null)

  const isAnswered = isAsked && !isLoading
  const isThere = isAnswered && !hasFailed
  if (isThere && list !== last) setLast(list)
  return { items: isThere ? list : last, hasFailed: isAnswered && hasFailed }
}
