import type { WebViewSource } from '@/platform/webView/webView.types'

const uncached = { 'Cache-Control': 'no-cache, no-store, must-revalidate, reload' }

export function getPage(uri: string): WebViewSource {
  return { uri, method: 'GET', headers: uncached }
}

export function postPage(uri: string): WebViewSource {
  return { uri, method: 'POST', headers: uncached, body: '' }
}

/** Posts a plain text, but with the content type of a form. */
export function postTextPage(uri: string, body: string): WebViewSource {
  const headers = { ...uncached, 'Content-Type': 'application/x-www-form-urlencoded' }
  return { uri, method: 'POST', headers, body }
}
