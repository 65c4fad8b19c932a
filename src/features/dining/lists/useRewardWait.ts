import { useEffect, useState } from 'react'
import { useAppSelector } from '@/core/state'

/** In milliseconds. */
const PATIENCE = 500

/**
 * Whether the rows of a place still wait for their rewards, which make them taller and put them into
 * another order. Rewards that are not there in a moment join the rows later.
 */
export function useRewardWait(place: unknown): boolean {
  const isLoading = useAppSelector(
    ({ dining }) => dining.listLoads.shoppingRewardData?.status === 'loading',
  )
  const [waitedFor, setWaitedFor] = useState<unknown>()
  useEffect(() => {
    const timer = setTimeout(() => setWaitedFor(place), PATIENCE)
    return () => clearTimeout(timer)
  }, [place])
  return isLoading && waitedFor !== place
}
