import { create } from 'qrcode'
import { checkInCodeOf } from '../../world/enrolments'
import { malls } from '../../world/malls'
import { html, type Html } from './html'
import type { Pages } from './page'

/** The codes at the entrances of events, to be scanned with a member's phone. */
export function addCheckInPages(pages: Pages): void {
  pages.add('/pages/check-in/:file', ({ request, t }) => {
    const { file } = request.params as { file: string }
    const mall = malls.find(({ key }) => file === `${key}.html`)
    if (!mall) return null
    const scan = {
      en: 'Members of The Vantor: scan this code to check in to your event.',
      tc: 'The Vantor 會員請掃描此二維碼登記出席活動。',
      sc: 'The Vantor 会员请扫描此二维码签到。',
    }
    const code = checkInCodeOf(mall)
    return {
      title: t(mall.name),
      body: html`<p>${t(scan)}</p>
        ${drawCode(code)}
        <p>${code}</p>`,
    }
  })
}

function drawCode(text: string): Html {
  const { modules } = create(text)
  const cells = Array.from({ length: modules.size ** 2 }, (_, index) => index)
  const path = cells
    .filter(index => modules.data[index])
    .map(index => `M${index % modules.size} ${Math.floor(index / modules.size)}h1v1h-1z`)
  // Scanners need a margin of four cells.
  const side = modules.size + 8
  return html`<svg class="code" viewBox="-4 -4 ${side} ${side}" shape-rendering="crispEdges">
    <path d="${path.join('')}" />
  </svg>`
}
