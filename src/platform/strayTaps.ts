export type StrayTaps = {
  /** To be called when another screen has come to the front. */
  holdBack: () => void
}

/** Phones take no tap while one screen gives way to another. */
export const strayTaps: StrayTaps = { holdBack: () => {} }
