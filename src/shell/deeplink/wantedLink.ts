import { appWideState } from '@/core/appWideState'
import type { LinkContext } from '@/core/links/linkHandler'

/** What a link opens at once is in front by then, as is the first page of the app. */
const ARRIVAL = 300

/**
 * Tells which link may still open something: the last one, as long as the shopper neither leaves it
 * nor goes to another page. Links have work that covers the screen.
 */
export function createWantedLink(onCover: (isCovered: boolean) => void) {
  let wanted: object | undefined

  function leave() {
    wanted = undefined
    onCover(false)
  }

  function begin() {
    leave()
    const link = {}
    wanted = link
    let page: string | undefined
    setTimeout(() => (page = appWideState.globalRouteName), ARRIVAL)
    const isWanted = () =>
      wanted === link && (page === undefined || page === appWideState.globalRouteName)

    const load: LinkContext['load'] = work =>
      new Promise((resolve, reject) => {
        // A link that nobody wants any more ends here, before its question or with the answer.
        if (!isWanted()) return
        onCover(true)
        const end =
          <Value>(settle: (value: Value) => void) =>
          (value: Value) => {
            if (wanted === link) onCover(false)
            if (isWanted()) settle(value)
          }
        work().then(end(resolve), end(reject))
      })
    return { isWanted, load }
  }
  return { begin, leave }
}
