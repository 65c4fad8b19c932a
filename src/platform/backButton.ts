export type BackButton = {
  /** Makes the browser's back button close what was opened last. Returns a function that ends this. */
  follow: (countOpen: () => number, goBack: () => void) => () => void
  /** Call this whenever something may have opened. */
  update: () => void
  /** For what covers the screens: the button calls this first. Returns a function that ends this. */
  lend: (goBack: () => void) => () => void
}

/** On phones the navigation library handles the back key itself, and so do the windows over the screens. */
export const backButton: BackButton = {
  follow: () => () => {},
  update: () => {},
  lend: () => () => {},
}
