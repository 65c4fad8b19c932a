export type StrayTaps = {
  /** To be called before the first tap. */
  follow: () => void
  /** To be called when another screen has come to the front. */
  holdBack: () => void
}

/**
 * Phones take no tap while one screen gives way to another, and a press belongs to the control where it
 * began.
 */
export const strayTaps: StrayTaps = { follow: () => {}, holdBack: () => {} }
