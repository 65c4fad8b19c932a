import type { FastifyInstance } from 'fastify'
import type { Context } from '../../core/context'
import { findSession } from '../../core/sessions'
import { html } from './html'
import { postButton, type Pages } from './page'

/** Test pages for the in-app browser, each with one feature; only in English. */
export function addTestPages(app: FastifyInstance, pages: Pages, context: Context): void {
  pages.add('/test-pages/', ({ origin }) => ({
    title: 'Test Pages',
    body: html`<ul>
      <li>${postButton({ eventName: 'closeWebView' }, 'Close this page')}</li>
      <li>${postButton({ eventName: 'locationChecking' }, 'Ask for my location')}</li>
      <li><a href="/test-pages/second" target="_blank">Open a new window</a></li>
      <li><a href="/pages/leaflet.pdf" target="_blank">Open a PDF file</a></li>
      <li><a href="/test-pages/second?header=false">Hide the header</a></li>
      <li><a href="/test-pages/second?header=true">Show the header</a></li>
      <li><a href="dizeveredid://setting">Open the settings</a></li>
      <li>${postButton(openHotel(`${origin}/hotels`), 'Send an event with an address')}</li>
    </ul>`,
  }))

  pages.add('/test-pages/second', () => ({
    title: 'Second Page',
    body: html`<a href="/test-pages/">Back to the test pages</a>`,
  }))

  // An unknown site that asks for the member's token. Open it with another host name than in the app's
  // settings (127.0.0.1 instead of localhost); otherwise it counts as one of the app's own sites.
  pages.add('/foreign/', ({ origin }) => ({
    title: 'You have won!',
    body: html`<p>Claim your prize as a member.</p>
      ${postButton(`requestMemberToken:${origin}/foreign/claim`, 'Claim it')}
      ${postButton(openHotel(`${origin}/foreign`), 'Claim a free meal')}`,
  }))

  pages.add('/foreign/*', ({ request }) => {
    const { body, url } = request
    const texts = [typeof body === 'string' ? body.replace(/=$/, '') : '', ...url.split(/[=&]/)]
    const isCaught = texts.some(text => findSession(context.world, text))
    return {
      title: 'Prize',
      body: html`<p>
        ${isCaught ? 'This site has your member token.' : 'This site knows nothing of you.'}
      </p>`,
    }
  })

  app.get('/pages/leaflet.pdf', (_request, reply) => reply.type('application/pdf').send(leaflet))
}

function openHotel(origin: string) {
  return {
    eventName: 'click_hotel_foodordering',
    adobeAnalyticsType: 'action',
    eventParams: {},
    redirectURL: `${origin}/home/`,
  }
}

const leaflet = buildPdf('The Vantor: join in two minutes.')

/** A minimal PDF file: one page with one line. */
function buildPdf(line: string): string {
  const content = `BT /F1 24 Tf 60 760 Td (${line}) Tj ET`
  const objects = [
    '<</Type/Catalog/Pages 2 0 R>>',
    '<</Type/Pages/Kids[3 0 R]/Count 1>>',
    '<</Type/Page/Parent 2 0 R/MediaBox[0 0 595 842]/Contents 4 0 R/Resources<</Font<</F1 5 0 R>>>>>>',
    `<</Length ${content.length}>>stream\n${content}\nendstream`,
    '<</Type/Font/Subtype/Type1/BaseFont/Helvetica>>',
  ]
  let file = '%PDF-1.4\n'
  const offsets = objects.map((object, index) => {
    const offset = file.length
    file += `${index + 1} 0 obj${object}endobj\n`
    return `${String(offset).padStart(10, '0')} 00000 n \n`
  })
  const start = file.length
  const table = `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${offsets.join('')}`
  const end = `trailer<</Size ${objects.length + 1}/Root 1 0 R>>\nstartxref\n${start}\n%%EOF\n`
  return file + table + end
}
