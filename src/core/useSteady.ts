import { useCallback, useLayoutEffect, useRef } from 'react'

/**
 * A function that stays the same while its owner draws again and again, and does what the latest one
 * does. With a new one each time, all rows of a list would be drawn anew.
 */
export function useSteady<Handler extends ((...args: never[]) => void) | undefined>(
  handler: Handler,
): Handler {
  const latest = useRef(handler)
  useLayoutEffect(() => {
    latest.current = handler
  })
  const steady = useCallback((...args: never[]) => latest.current?.(...args), [])
  return (handler && steady) as Handler
}
