/** The blank that ends the page lets its last lines come out from under the tab bar. */
export const pageEnd = { paddingBottom: 136 }
