import { appWideState } from '@/core/appWideState'
import type { LinkContext } from '@/core/links/linkHandler'

/** In milliseconds. By then, a page that a link opens at once is visible, and so is the app's first page. */
const ARRIVAL = 300
const PAGE_POLL = 250

/** Only the last link may open something, until the shopper cancels it or goes to another page. */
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
    /** Call this before the link itself opens another page. */
    function followPage() {
      page = undefined
      clearTimeout(arrival)
      arrival = setTimeout(() => {
        const { globalRouteName } = appWideState
        // The login closes by itself when somebody has logged in, so leaving it does not cancel the link.
        if (globalRouteName !== 'Login') page = globalRouteName
      }, ARRIVAL)
    }
    followPage()
    const isWanted = () =>
      wanted === link && (page === undefined || page === appWideState.globalRouteName)

    const load: LinkContext['load'] = work =>
      new Promise((resolve, reject) => {
        // If the link is no longer wanted, this promise never resolves, and the handler stops here.
        if (!isWanted()) return
        onCover(true)
        const uncover = () => {
          clearInterval(watch)
          if (wanted === link) onCover(false)
        }
        // A tapped message may open its page under the overlay.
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
