/** The height of the body would not include the margins of the first and last paragraph. */
export const contentHeight = 'Math.ceil(document.documentElement.getBoundingClientRect().height)'
