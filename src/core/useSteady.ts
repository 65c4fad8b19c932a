import { useCallback, useLayoutEffect, useRef } from 'react'

/** Always calls the latest handler. With a new function each time, all rows of a list would render again. */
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
