/**
 * Returns a function that tells how many milliseconds have passed: `const elapsed = stopwatch()`. It reads
 * two clocks: the phone's date can be set back, and the other clock stops on some phones while they sleep.
 */
export function stopwatch(): () => number {
  const [date, ticks] = [Date.now(), performance.now()]
  return () => Math.max(Date.now() - date, performance.now() - ticks)
}
