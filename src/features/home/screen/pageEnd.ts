/** Lets the end of the page be scrolled above the tab bar. */
export const pageEnd = { paddingBottom: 136 }
