/** A wide window shows the app in a column, which is the page's body. */
export const getAppWidth = () => document.body.clientWidth
