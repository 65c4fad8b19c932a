import type { LinkContext } from '@/core/links/linkHandler'

/** Tells whether links have work under way that covers the screen. One may leave before its end. */
export function createLinkCover(onChange: (isCovered: boolean) => void) {
  const works = new Set<object>()

  const load: LinkContext['load'] = async <Result>(work: () => Promise<Result>) => {
    works.add(work)
    onChange(true)
    return new Promise<Result>((resolve, reject) => {
      const end =
        <Value>(settle: (value: Value) => void) =>
        (value: Value) => {
          // Whoever has left is led nowhere any more, neither by an answer nor by a failure.
          if (!works.delete(work)) return
          onChange(works.size > 0)
          settle(value)
        }
      work().then(end(resolve), end(reject))
    })
  }
  function leave() {
    works.clear()
    onChange(false)
  }
  return { load, leave }
}
