import { useEffect, useState } from 'react'

/** In milliseconds. */
const PATIENCE = 500

/**
 * The rows wait a moment for the rewards, which change their height and order. Later ones appear only when
 * the list is next loaded or opened, as nothing should move under the finger.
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
