/** The letters, signs and figures of Latin texts, from "é" to "ở", as style sheets name them. */
export const latinLetters = 'U+0-24F, U+2B0-36F, U+1E00-1EFF, U+2000-22FF, U+25CA, U+FB00-FB04'
