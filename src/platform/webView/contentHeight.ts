/**
 * A page's script for the height of what it shows. The body's own height leaves out the margins of its
 * first and last paragraph, and would cut the last line off.
 */
export const contentHeight = 'Math.ceil(document.documentElement.getBoundingClientRect().height)'
