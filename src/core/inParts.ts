import { briefly } from './briefly'

/**
 * Waits for what comes in parts, such as the lists of several malls, and answers why some have failed. None
 * takes the others along, or holds them up for long: `show` is then called for what is there.
 */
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
