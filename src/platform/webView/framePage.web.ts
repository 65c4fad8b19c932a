import { contentHeight } from './contentHeight'

/** A message from a page in a frame to the app. The stand-in's pages send the same messages. */
export type FrameMessage = {
  source: 'qelo-page'
  /**
   * "load": this page is shown. "navigate" and "open": a link was tapped, for this window or a new one, and
   * the app should follow it. "message": the page posts a text.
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
    // The height is 0 before the layout; reporting it would make the text collapse for a moment.
    if (height > 0) tell({ kind: 'height', data: String(height) })
  }
  new ResizeObserver(tellHeight).observe(document.documentElement)
  // In a frame outside the visible area, browsers don't report changes of size, and load fonts late.
  addEventListener('load', function () {
    var faces = Array.from(document.fonts, function (face) { return face.load() })
    Promise.allSettled(faces).then(tellHeight)
  })
})()</script>`

/** Adds to an HTML text the messages to the app that a phone's web view supports on every page. */
export function withFrameScript(html: string): string {
  const last = [...html.matchAll(/<(?:head|html|!doctype)\b[^>]*>/gi)].at(-1)
  const position = last ? last.index + last[0].length : 0
  return html.slice(0, position) + script + html.slice(position)
}
