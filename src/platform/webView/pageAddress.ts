/** Whether an address belongs into a web view; "javascript:" and the like never do. */
export function isWebAddress(url: string): boolean {
  return /^https?:\/\//i.test(url)
}

/** The empty page, and the page that an HTML text becomes. */
export function isBlankPage(url: string): boolean {
  return /^about:(blank|srcdoc)/i.test(url)
}

export function isFromSite(site: string, url: string): boolean {
  return URL.canParse(site) && URL.canParse(url) && new URL(site).origin === new URL(url).origin
}

/**
 * The page that a message comes from. Systems vouch for its site alone, and the shown page may have
 * been left meanwhile.
 */
export function findSender(site: string, shownPage: string): string {
  return isFromSite(site, shownPage) ? shownPage : site
}
