/** The value at this fraction of the sorted values. */
const valueAt = (part: number, values: number[]) =>
  [...values].sort((one, other) => one - other)[Math.floor(values.length * part)]!

export const median = (values: number[]) => valueAt(1 / 2, values)

/** The time of a run without disturbances: a quarter of the runs are faster. */
export const quartile = (values: number[]) => valueAt(1 / 4, values)

/** Prints a result. The command fails if one of them exceeds its limit. */
export function report(measure: string, isHeld: boolean, complaint = 'TOO SLOW'): void {
  console.log(isHeld ? measure : `${measure}  ${complaint}`)
  if (!isHeld) process.exitCode = 1
}
