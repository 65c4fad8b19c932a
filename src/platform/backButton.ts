export type BackButton = {
  /**
   * Has the browser's back button close what was opened last, as the back key of a phone does. The
   * answer ends that.
   */
  follow: (countOpen: () => number, goBack: () => void) => () => void
  /** To be called whenever something may have opened. */
  update: () => void
}

/** On phones the navigation library listens to the back key by itself. */
export const backButton: BackButton = { follow: () => () => {}, update: () => {} }
