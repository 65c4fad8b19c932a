import { briefly } from './briefly'

/** Returns the errors of the parts that failed. If some take long, `show` is called as they arrive. */
export async function inParts(parts: readonly Promise<unknown>[], show = () => {}) {
  const failures: unknown[] = []
  let awaited = parts.length
  let isLate = false
  async function follow(part: Promise<unknown>) {
    await part.catch((failure: unknown) => failures.push(failure))
    awaited -= 1
    if (isLate && awaited > 0) show()
  }
  const all = Promise.all(parts.map(follow))
  await briefly(all)
  isLate = true
  if (awaited > 0) show()
  await all
  if (failures.length > 0) show()
  return failures
}
