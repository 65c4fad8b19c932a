/** Tells the milliseconds since this call by two clocks, as one can be set back and the other stop. */
export function stopwatch(): () => number {
  const [date, ticks] = [Date.now(), performance.now()]
  return () => Math.max(Date.now() - date, performance.now() - ticks)
}
