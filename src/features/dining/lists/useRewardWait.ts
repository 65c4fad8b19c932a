import { useEffect, useState } from 'react'

/** In milliseconds. */
const PATIENCE = 500

/**
 * Rewards make rows taller and put them into another order, so rows that are there wait a moment for
 * theirs. Those that take longer are late: they join the rows when these are next loaded or opened, as
 * nothing may leap under the finger. `list` tells one list from the next; there is none while the rows
 * themselves are on their way.
 */
export function useRewardWait(list: unknown, areRewardsLoading: boolean) {
  const [shown, setShown] = useState<{ list?: unknown; isHurried?: boolean }>({})
  const isWaiting = list !== undefined && shown.list !== list
  if (isWaiting && !areRewardsLoading) setShown({ list })
  useEffect(() => {
    if (!isWaiting) return
    const timer = setTimeout(() => setShown({ list, isHurried: true }), PATIENCE)
    return () => clearTimeout(timer)
  }, [isWaiting, list])
  const areRewardsLate = list !== undefined && !isWaiting && shown.isHurried === true
  return { isWaiting, areRewardsLate }
}
