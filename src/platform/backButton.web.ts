import type { BackButton } from './backButton'

const readPlace = () => (window.history.state as { place?: number } | null)?.place ?? 0

/** The browser's position among the history entries that this page has added. */
let place = readPlace()
let countOpen = () => 0
/** The back handlers of what covers the screens, the newest last. */
const covers: (() => void)[] = []

/**
 * Each open screen needs a history entry, as the back button would otherwise leave the app at once. The entry
 * of a screen that is closed in another way stays, and serves the next one.
 */
function update() {
  while (place < countOpen() + covers.length) window.history.pushState({ place: ++place }, '')
}

export const backButton: BackButton = {
  follow(count, goBack) {
    countOpen = count
    const move = () => {
      const reached = readPlace()
      const isBack = reached < place
      place = reached
      if (!isBack) return
      const goBackInCover = covers.at(-1)
      if (!goBackInCover && countOpen() === 0) return window.history.go(-reached - 1)
      if (goBackInCover) goBackInCover()
      else goBack()
      update()
    }
    window.addEventListener('popstate', move)
    return () => window.removeEventListener('popstate', move)
  },
  update,
  lend(goBack) {
    covers.push(goBack)
    update()
    return () => void covers.splice(covers.lastIndexOf(goBack), 1)
  },
}
