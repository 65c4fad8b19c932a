import type { LangText } from '../../world/texts'
import { html, type Html } from './html'

type Ends = { start?: Html | false; end?: Html | false }

/** A bar like those of the app, for pages that the app shows without one. */
export function showBar(title: Html, t: (text: LangText) => string, ends: Ends = {}): Html {
  return html`<header>
    ${ends.start} ${title}
    <div class="end">
      ${ends.end} ${iconButton({ eventName: 'closeWebView' }, t(close), 'm6 6 12 12m0-12L6 18')}
    </div>
  </header>`
}

export const iconButton = (message: object, label: string, path: string) =>
  html`<button class="icon" aria-label="${label}" data-message="${JSON.stringify(message)}">
    <svg viewBox="0 0 24 24"><path d="${path}" /></svg>
  </button>`

const close: LangText = { en: 'Close', tc: '關閉', sc: '关闭' }
