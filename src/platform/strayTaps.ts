export type StrayTaps = {
  /** Call this before the first tap. */
  follow: () => void
  /** Runs something that may remove a control, but only after the current tap has reached the control. */
  afterTap: (run: () => void) => void
}

/** On phones a press belongs to the control where it began. */
export const strayTaps: StrayTaps = {
  follow: () => {},
  afterTap: run => run(),
}
