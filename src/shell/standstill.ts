/** In milliseconds. A splash video that has stopped must not block the app. */
const PATIENCE = 5000

/** Measures how long a video has stood still: the time since the first `watch`, less what it has played. */
export function createStandstill() {
  let giveUp = () => {}
  let watchedBefore = 0
  let watchedSince: number | undefined
  let played = 0
  let timer: ReturnType<typeof setTimeout> | undefined

  function wait() {
    clearTimeout(timer)
    if (watchedSince === undefined) return
    const watched = watchedBefore + performance.now() - watchedSince
    timer = setTimeout(giveUp, PATIENCE - (watched - played))
  }
  return {
    /** Starts measuring, and calls back when it was too long. */
    watch(onTooLong: () => void) {
      giveUp = onTooLong
      watchedSince ??= performance.now()
      wait()
    },
    /** Pauses measuring: the app is in the background, or the video has ended. */
    rest() {
      if (watchedSince !== undefined) watchedBefore += performance.now() - watchedSince
      watchedSince = undefined
      clearTimeout(timer)
    },
    /** Reports the position of the video, in seconds. */
    reach(seconds: number) {
      played = Math.max(played, seconds * 1000)
      wait()
    },
  }
}
