/** The characters of Latin texts, from "é" to "ở", in the notation of style sheets. */
export const latinLetters = 'U+0-24F, U+2B0-36F, U+1E00-1EFF, U+2000-22FF, U+25CA, U+FB00-FB04'
