export type BackButton = {
  /**
   * Has the browser's back button close what was opened last, as the back key of a phone does. The
   * answer ends that.
   */
  follow: (countOpen: () => number, goBack: () => void) => () => void
  /** To be called whenever something may have opened. */
  update: () => void
  /** The button goes to what lies over the screens first. The answer gives it back. */
  lend: (goBack: () => void) => () => void
}

/**
 * On phones the navigation library listens to the back key by itself, and so do the windows over the
 * screens.
 */
export const backButton: BackButton = {
  follow: () => () => {},
  update: () => {},
  lend: () => () => {},
}
