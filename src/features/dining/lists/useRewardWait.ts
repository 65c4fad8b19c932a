import { useEffect, useState } from 'react'

/** In milliseconds, from the opening of the list. */
const PATIENCE = 3000

/**
 * Whether the rows wait for their rewards, which change their height and order. Rewards that take longer
 * join the rows when they arrive.
 */
export function useRewardWait(list: unknown, hasRows: boolean, areRewardsLoading: boolean) {
  const [shown, setShown] = useState<unknown>()
  if (hasRows && !areRewardsLoading && shown !== list) setShown(list)
  useEffect(() => {
    const timer = setTimeout(() => setShown(list), PATIENCE)
    return () => clearTimeout(timer)
  }, [list])
  return shown !== list
}
