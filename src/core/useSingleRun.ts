import { useRef, useState } from 'react'

/**
 * Ignores calls while the work runs: a second press can come before the button is rendered as disabled.
 *
 *     const [book, isBooking] = useSingleRun(async (seats: number) => { … })
 */
export function useSingleRun<Arguments extends unknown[]>(
  work: (...args: Arguments) => Promise<void>,
) {
  const isAtWork = useRef(false)
  const [isShown, setIsShown] = useState(false)

  async function run(...args: Arguments) {
    if (isAtWork.current) return
    isAtWork.current = true
    setIsShown(true)
    try {
      await work(...args)
    } finally {
      isAtWork.current = false
      setIsShown(false)
    }
  }
  return [run, isShown] as const
}
