import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify'
import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { decodeText, fieldsOf, textOf, type Fields } from '../../core/bodies'
import type { Context } from '../../core/context'
import { toPageLanguage, type LangText, type PageLanguage } from '../../world/texts'
import { showBar } from './bar'
import { html, type Html } from './html'

/** What a page is built from: who asks, in which language, and with which parameters. */
export type PageRequest = {
  origin: string
  language: PageLanguage
  query: Fields
  request: FastifyRequest
  /** Picks the text of the page's language. */
  t: (text: LangText) => string
}

export type Page = {
  title: string
  body: Html
  /** Of the sample world, with its folder. It stands under the heading. */
  picture?: string
  /** The app shows this page without a header: it brings its own. */
  isAlone?: true
  /** A stylesheet of its own, for a page that also brings its own heading. */
  stylesheet?: string
}

/** Leads on to another page, so that a reload there does not send a form again. */
export type NextPage = { next: string }

const fonts = {
  'roboto-condensed.ttf':
    '@expo-google-fonts/roboto-condensed/400Regular/RobotoCondensed_400Regular.ttf',
  'roboto-condensed-bold.ttf':
    '@expo-google-fonts/roboto-condensed/700Bold/RobotoCondensed_700Bold.ttf',
  'lato-italic.ttf': '@expo-google-fonts/lato/400Regular_Italic/Lato_400Regular_Italic.ttf',
}

/** The web pages that the app shows. A page may be asked for with GET or POST. */
export class Pages {
  constructor(
    private readonly app: FastifyInstance,
    private readonly context: Context,
  ) {
    this.addAsset('bridge.js', 'text/javascript')
    this.addAsset('page.js', 'text/javascript')
    this.addAsset('fonts.css', 'text/css')
    this.addAsset('bar.css', 'text/css')
    this.addAsset('page.css', 'text/css')
    this.addAsset('articles.css', 'text/css')
    for (const [name, file] of Object.entries(fonts)) this.addFont(name, file)
  }

  add(path: string, build: (page: PageRequest) => Page | NextPage | null): void {
    this.app.route({
      method: ['GET', 'POST'],
      url: path,
      handler: (request, reply) => {
        const language = languageOf(request)
        const origin = this.context.origin(request)
        const t = (text: LangText) => text[language]
        const query = fieldsOf({ body: request.query })
        const page = build({ origin, language, query, request, t })
        if (!page) return reply.callNotFound()
        if ('next' in page) return reply.redirect(page.next, 303)
        return send(reply, page, origin, language)
      },
    })
  }

  private addAsset(name: string, type: string): void {
    const text = readFileSync(join(__dirname, 'assets', name), 'utf8')
    this.app.get(`/${name}`, (_request, reply) => reply.type(`${type}; charset=utf-8`).send(text))
  }

  private addFont(name: string, file: string): void {
    const font = readFileSync(require.resolve(file))
    // Pages in a sandbox are strangers even to their own server.
    const headers = { 'access-control-allow-origin': '*', 'cache-control': 'max-age=86400' }
    this.app.get(`/${name}`, (_request, reply) =>
      reply.headers(headers).type('font/ttf').send(font),
    )
  }
}

/** A button that posts a message to the app; `page.js` sees to that. */
export function postButton(message: object | string, label: string): Html {
  const text = typeof message === 'string' ? message : JSON.stringify(message)
  return html`<button data-message="${text}">${label}</button>`
}

/** Posts a message as soon as the page is shown. */
export function postAtStart(message: object): Html {
  return html`<i hidden data-message-at-start="${JSON.stringify(message)}"></i>`
}

export const memberNumber: LangText = { en: 'Member ID: ', tc: '會員編號：', sc: '会员编号：' }

const htmlLanguages = { en: 'en', tc: 'zh-Hant-HK', sc: 'zh-Hans-CN' }

/** A page as a text, which the app may also show without having loaded it from an address. */
export function toDocument(page: Page, origin: string, language: PageLanguage): string {
  const { title, body, picture, isAlone, stylesheet } = page
  const heading = !stylesheet && html`<h1>${title}</h1>`
  return html`<!doctype html>
    <html lang="${htmlLanguages[language]}">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <title>${title}</title>
        <link rel="stylesheet" href="${origin}/${stylesheet ?? 'page.css'}" />
      </head>
      <body>
        ${isAlone ? showBar(html`<h1>${title}</h1>`, text => text[language]) : heading}
        ${picture && html`<img src="${origin}/pictures/${picture}.jpg?w=780" alt="" />`} ${body}
        <script src="${origin}/bridge.js"></script>
        <script src="${origin}/page.js"></script>
      </body>
    </html>`.markup
}

function send(reply: FastifyReply, page: Page, origin: string, language: PageLanguage) {
  // The address itself, since 'self' means nothing to a page in a sandbox.
  const own = `script-src ${origin}; style-src ${origin}; font-src ${origin}; img-src ${origin}; form-action ${origin}; connect-src ${origin}`
  return reply
    .headers({
      'content-security-policy': `default-src 'none'; base-uri 'none'; ${own}`,
      'x-content-type-options': 'nosniff',
      'referrer-policy': 'no-referrer',
      // Asked for anew, but kept for who goes back to a form that was refused.
      'cache-control': 'no-cache',
    })
    .type('text/html; charset=utf-8')
    .send(toDocument(page, origin, language))
}

/**
 * Pages name their language as a parameter, as a folder or at the end of the file's name. The others,
 * which the app opens by a bare address, are in the reader's own. For the flash deals the app encodes the
 * whole parameter, which makes it a part of the path.
 */
function languageOf({ headers, query, url }: FastifyRequest): PageLanguage {
  const fields = fieldsOf({ body: query })
  const [path = ''] = url.split('?')
  const encoded = /\?lang=\s*(\w+)/.exec(decodeText(path))?.[1]
  const named = textOf(fields, 'lang') || textOf(fields, 'language') || encoded
  const inPath = /[/_](eng|tch|sch|chi|en|tc|sc|en-US|zh-HK|zh-CN)(?=[/.])/.exec(path)?.[1]
  if (named || inPath) return toPageLanguage(named || inPath)
  const own = headers['accept-language'] ?? ''
  if (/^zh-(Hant|HK|MO|TW)/i.test(own)) return 'tc'
  return own.startsWith('zh') ? 'sc' : 'en'
}
