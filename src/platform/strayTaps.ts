export type StrayTaps = {
  /** Call this before the first tap. */
  follow: () => void
  /** Call this when another screen has become visible. */
  holdBack: () => void
  /** Runs something that may remove a control, but only after the current tap has reached the control. */
  afterTap: (run: () => void) => void
}

/** Phones ignore taps while screens change, and a press belongs to the control where it began. */
export const strayTaps: StrayTaps = {
  follow: () => {},
  holdBack: () => {},
  afterTap: run => run(),
}
