/**
 * Begins to count milliseconds, and tells how many have passed: `const elapsed = stopwatch()`. The phone's
 * date can be set back; the other clock can't, but stands still on some phones while they sleep.
 */
export function stopwatch(): () => number {
  const [date, ticks] = [Date.now(), performance.now()]
  return () => Math.max(Date.now() - date, performance.now() - ticks)
}
