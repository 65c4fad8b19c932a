import { contentHeight } from './contentHeight'

/** What pages in a frame tell the app; the stand-in's pages speak the same language. */
export type FrameMessage = {
  source: 'qelo-page'
  /**
   * "load": this page is shown. "navigate" and "open": a link was tapped, for this window or for a
   * new one, and the app is to follow it. "message": the page posts a text.
   */
  kind: 'load' | 'navigate' | 'open' | 'message' | 'height'
  url?: string
  data?: string
}

export function isFrameMessage(message: unknown): message is FrameMessage {
  if (typeof message !== 'object' || message === null) return false
  const { source, url = '', data = '' } = message as Record<string, unknown>
  return source === 'qelo-page' && typeof url === 'string' && typeof data === 'string'
}

const script = `<script>(function () {
  function tell(message) {
    message.source = 'qelo-page'
    parent.postMessage(message, '*')
  }
  window.ReactNativeWebView = {
    postMessage: function (text) { tell({ kind: 'message', data: String(text) }) },
  }
  document.addEventListener('click', function (event) {
    var link = event.target.closest('a[href]')
    var url = link && link.getAttribute('href')
    if (!url || url[0] === '#') return
    event.preventDefault()
    tell({ kind: link.target === '_blank' ? 'open' : 'navigate', url: url })
  })
  function tellHeight() {
    var height = ${contentHeight}
    // Until it is laid out it has none, and would lose its place for a moment.
    if (height > 0) tell({ kind: 'height', data: String(height) })
  }
  new ResizeObserver(tellHeight).observe(document.documentElement)
  // Browsers observe nothing in a frame that is out of sight, and bring its typeface late.
  addEventListener('load', function () {
    var faces = Array.from(document.fonts, function (face) { return face.load() })
    Promise.allSettled(faces).then(tellHeight)
  })
})()</script>`

/** Gives an HTML text the voice that a phone's web view lends to every page. */
export function withFrameScript(html: string): string {
  const last = [...html.matchAll(/<(?:head|html|!doctype)\b[^>]*>/gi)].at(-1)
  const position = last ? last.index + last[0].length : 0
  return html.slice(0, position) + script + html.slice(position)
}
