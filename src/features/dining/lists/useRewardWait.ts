import { useEffect, useState } from 'react'

/** In milliseconds, from the opening of the list. */
const PATIENCE = 3000

/**
 * Whether the rows wait for their rewards, which change their height and order. Rewards that take longer
 * join the rows when they arrive.
 */
export function useRewardWait(list: unknown, isComplete: boolean) {
  const [shown, setShown] = useState<unknown>()
  useEffect(() => {
    // Not at once, even if nothing is loading: the page asks for the list's rewards only after it was rendered.
    const timer = setTimeout(() => setShown(list), isComplete ? 0 : PATIENCE)
    return () => clearTimeout(timer)
  }, [list, isComplete])
  return shown !== list
}
