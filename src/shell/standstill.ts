/** A splash video that stands still must not hold the app up. */
const PATIENCE = 5000

/**
 * Adds up how long a video stands still in all its stops: that is the time that somebody has watched,
 * without what the video has played.
 */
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
    /** Somebody looks from here on, and hears when it is too long. */
    watch(onTooLong: () => void) {
      giveUp = onTooLong
      watchedSince ??= performance.now()
      wait()
    },
    /** The app is in the background, or the video has ended. */
    rest() {
      if (watchedSince !== undefined) watchedBefore += performance.now() - watchedSince
      watchedSince = undefined
      clearTimeout(timer)
    },
    /** The video has come so many seconds far. */
    reach(seconds: number) {
      played = Math.max(played, seconds * 1000)
      wait()
    },
  }
}
