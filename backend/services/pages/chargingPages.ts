import { addresses } from '../../addresses'
import { textOf } from '../../core/bodies'
import { text } from '../../world/texts'
import { html } from './html'
import { postAtStart, type Pages } from './page'

/** A picture of the chargers. */
const picture = 'parking/hall-sage'
const [path = ''] = addresses.EV_CHARGER_WEBVIEW_BASE_URL.split('?')

/**
 * The page where drivers sign up for charging. The app stores their data here, and sends them at the next
 * visit.
 */
export function addChargingPages(pages: Pages): void {
  pages.add(path, ({ language, query, t }) => {
    const title = t(text('EV charging', '電動車充電', '电动车充电'))
    const known = textOf(query, 'ev_id')
    const id = known || (textOf(query, 'start') ? `EV${Date.now().toString(36).toUpperCase()}` : '')
    if (!id) {
      const [words, start] = [
        text(
          'Plug in, and we tell you when your car is ready.',
          '接上充電槍，完成後我們會通知您。',
          '插上充电枪，充好后我们会通知您。',
        ),
        text('Start', '開始', '开始'),
      ]
      const body = html`<p>${t(words)}</p>
        <a class="main" href="${path}?lang=${language}&start=1">${t(start)}</a>`
      return { title, picture, body }
    }
    const [evToken, atlNum] = [textOf(query, 'ev_token') || `token of ${id}`, '12']
    const words = text('Your charging number is', '您的充電編號為', '您的充电编号是')
    // A phone can read the fields. In a browser that is not possible, so the page posts the data itself.
    const body = html`<p>${t(words)} ${id}</p>
      <input type="hidden" id="ev_id" value="${id}" />
      <input type="hidden" id="ev_token" value="${evToken}" />
      <input type="hidden" id="atl_num" value="${atlNum}" />
      ${!known && postAtStart({ evToken, evId: id, atlNum })}`
    return { title, picture, body }
  })
}
