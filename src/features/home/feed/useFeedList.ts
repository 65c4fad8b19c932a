import { useDeferredValue, useState } from 'react'
import { useMayLoad } from '@/core/splash'

export type Feed<Item> = {
  items: readonly Item[] | null
  /** The last answer was none. */
  hasFailed: boolean
}

type Slice = { isLoading: boolean; hasFailed: boolean }

/** Whether the page has asked for its lists, which it does once it is drawn in front. */
export function useIsFeedAsked(): boolean {
  const mayLoad = useMayLoad()
  const [couldLoad, setCouldLoad] = useState(mayLoad)
  if (mayLoad && !couldLoad) setCouldLoad(true)
  return useDeferredValue(couldLoad, false)
}

/**
 * A list of the home page's slices. While it loads anew, and after a failure, the items are those that
 * were there before, or null where there were none. To be used in what is drawn afresh for each mall.
 */
export function useFeedList<Item>(
  list: readonly Item[],
  { isLoading, hasFailed }: Slice,
): Feed<Item> {
  // Until then they are those of another mall.
  const isAsked = useIsFeedAsked()
  const [last, setLast] = useState<readonly Item[] | null>(null)

  const isAnswered = isAsked && !isLoading
  const isThere = isAnswered && !hasFailed
  if (isThere && list !== last) setLast(list)
  return { items: isThere ? list : last, hasFailed: isAnswered && hasFailed }
}
