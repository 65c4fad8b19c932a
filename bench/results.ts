/** The value in the given part of the way from the smallest to the largest. */
const valueAt = (part: number, values: number[]) =>
  [...values].sort((one, other) => one - other)[Math.floor(values.length * part)]!

export const median = (values: number[]) => valueAt(1 / 2, values)

/** What a run takes when nothing else gets in its way: the fastest quarter stays below it. */
export const quartile = (values: number[]) => valueAt(1 / 4, values)

/** Prints a measure. The command fails where one misses its limit. */
export function report(measure: string, isHeld: boolean, complaint = 'TOO SLOW'): void {
  console.log(isHeld ? measure : `${measure}  ${complaint}`)
  if (!isHeld) process.exitCode = 1
}
