import { appWideState } from '@/core/appWideState'
import type { LinkContext } from '@/core/links/linkHandler'

/** What a link opens at once is in front by then, as is the first page of the app. */
const ARRIVAL = 300
const PAGE_POLL = 250

/**
 * Tells which link may still open something: the last one, as long as the shopper neither leaves it
 * nor goes to another page. `load` covers the screen.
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
    let arrival: ReturnType<typeof setTimeout> | undefined
    /** To be called before the link itself leads to another page. */
    function followPage() {
      page = undefined
      clearTimeout(arrival)
      arrival = setTimeout(() => {
        const { globalRouteName } = appWideState
        // The login goes by itself once somebody has logged in.
        if (globalRouteName !== 'Login') page = globalRouteName
      }, ARRIVAL)
    }
    followPage()
    const isWanted = () =>
      wanted === link && (page === undefined || page === appWideState.globalRouteName)

    const load: LinkContext['load'] = work =>
      new Promise((resolve, reject) => {
        // A link that nobody wants any more ends here, before its question or with the answer.
        if (!isWanted()) return
        onCover(true)
        const uncover = () => {
          clearInterval(watch)
          if (wanted === link) onCover(false)
        }
        // A tapped message may open its page under the cover.
        const watch = setInterval(() => isWanted() || uncover(), PAGE_POLL)
        const end =
          <Value>(settle: (value: Value) => void) =>
          (value: Value) => {
            uncover()
            if (isWanted()) settle(value)
          }
        work().then(end(resolve), end(reject))
      })
    return { isWanted, followPage, load }
  }
  return { begin, leave }
}
