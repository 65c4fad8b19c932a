import { useEffect, useState } from 'react'

/** In milliseconds. */
const PATIENCE = 500

/**
 * Whether rows that are there still wait for their rewards, which make them taller and put them into
 * another order. Rewards that don't come in a moment join the rows later. `list` tells one list from the
 * next; there is none while the rows themselves are on their way.
 */
export function useRewardWait(list: unknown, areRewardsLoading: boolean): boolean {
  const [shown, setShown] = useState<unknown>()
  if (list !== undefined && !areRewardsLoading && shown !== list) setShown(list)
  useEffect(() => {
    if (list === undefined) return
    const timer = setTimeout(() => setShown(list), PATIENCE)
    return () => clearTimeout(timer)
  }, [list])
  return list !== undefined && shown !== list
}
