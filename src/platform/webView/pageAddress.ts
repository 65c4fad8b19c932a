/** Whether an address belongs into a web view; "javascript:" and the like never do. */
export function isWebAddress(url: string): boolean {
  return /^https?:\/\//i.test(url)
}

/** The empty page, and the page that an HTML text becomes. */
export function isBlankPage(url: string): boolean {
  return /^about:(blank|srcdoc)/i.test(url)
}
