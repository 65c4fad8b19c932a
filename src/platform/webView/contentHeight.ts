/**
 * A script for the height of a page's content. The height of the body would not include the margins of the
 * first and last paragraph, so the last line would be cut off.
 */
export const contentHeight = 'Math.ceil(document.documentElement.getBoundingClientRect().height)'
