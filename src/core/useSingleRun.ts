import { useRef, useState } from 'react'

/**
 * Work that must not run twice at the same time, and whether it is running. Disabling the button alone is
 * not enough, as a second press can come before the screen has rendered again.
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
