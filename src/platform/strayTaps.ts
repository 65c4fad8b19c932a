export type StrayTaps = {
  /** To be called before the first tap. */
  follow: () => void
  /** To be called when another screen has come to the front. */
  holdBack: () => void
  /** Runs what may take a control away, once the tap that is under way has reached it. */
  afterTap: (run: () => void) => void
}

/**
 * Phones take no tap while one screen gives way to another, a press belongs to the control where it
 * began, and a field keeps the focus until it has ended.
 */
export const strayTaps: StrayTaps = {
  follow: () => {},
  holdBack: () => {},
  afterTap: run => run(),
}
