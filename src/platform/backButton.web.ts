import type { BackButton } from './backButton'

const readPlace = () => (window.history.state as { place?: number } | null)?.place ?? 0

/** Where the browser stands among the entries that this page has added to its history. */
let place = readPlace()
let countOpen = () => 0

/**
 * Without an entry for each open screen the button would leave the app at once. Screens that close by
 * other means leave theirs behind, for the next one that opens.
 */
function update() {
  while (place < countOpen()) window.history.pushState({ place: ++place }, '')
}

export const backButton: BackButton = {
  follow(count, goBack) {
    countOpen = count
    const move = () => {
      const reached = readPlace()
      const isBack = reached < place
      place = reached
      if (!isBack) return
      if (countOpen() === 0) return window.history.go(-reached - 1)
      goBack()
      update()
    }
    window.addEventListener('popstate', move)
    return () => window.removeEventListener('popstate', move)
  },
  update,
}
