import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify'
import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { decodeText, fieldsOf, textOf, type Fields } from '../../core/bodies'
import type { Context } from '../../core/context'
import { toPageLanguage, type LangText, type PageLanguage } from '../../world/texts'
import { showBar } from './bar'
import { html, type Html } from './html'

/** The data of a request for a page. */
export type PageRequest = {
  origin: string
  language: PageLanguage
  query: Fields
  request: FastifyRequest
  /** Returns the text in the language of the page. */
  t: (text: LangText) => string
}

export type Page = {
  title: string
  body: Html
  /** The path of a picture in the sample world, shown below the title. */
  picture?: string
  /** The app shows this page without a header, because it has its own. */
  isAlone?: true
  /** An additional stylesheet, for a page with its own title. */
  stylesheet?: string
}

/** Redirects to another page, so that reloading it does not submit a form again. */
export type NextPage = { next: string }

const fonts = {
  'roboto-condensed.ttf':
    '@expo-google-fonts/roboto-condensed/400Regular/RobotoCondensed_400Regular.ttf',
  'roboto-condensed-bold.ttf':
    '@expo-google-fonts/roboto-condensed/700Bold/RobotoCondensed_700Bold.ttf',
  'lato-italic.ttf': '@expo-google-fonts/lato/400Regular_Italic/Lato_400Regular_Italic.ttf',
}

/** The web pages that the app shows. They can be requested with GET or POST. */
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
    // Pages in a sandbox have no origin, not even that of their own server.
    const headers = { 'access-control-allow-origin': '*', 'cache-control': 'max-age=86400' }
    this.app.get(`/${name}`, (_request, reply) =>
      reply.headers(headers).type('font/ttf').send(font),
    )
  }
}

/** A button that posts a message to the app, with the help of `page.js`. */
export function postButton(message: object | string, label: string): Html {
  const text = typeof message === 'string' ? message : JSON.stringify(message)
  return html`<button data-message="${text}">${label}</button>`
}

/** Posts a message as soon as the page is loaded. */
export function postAtStart(message: object): Html {
  return html`<i hidden data-message-at-start="${JSON.stringify(message)}"></i>`
}

export const memberNumber: LangText = { en: 'Member ID: ', tc: '會員編號：', sc: '会员编号：' }

const htmlLanguages = { en: 'en', tc: 'zh-Hant-HK', sc: 'zh-Hans-CN' }

/** The HTML of a page, which the app may also show without an address. */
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
  // Contains the address, as 'self' has no meaning for a page in a sandbox.
  const own = `script-src ${origin}; style-src ${origin}; font-src ${origin}; img-src ${origin}; form-action ${origin}; connect-src ${origin}`
  return reply
    .headers({
      'content-security-policy': `default-src 'none'; base-uri 'none'; ${own}`,
      'x-content-type-options': 'nosniff',
      'referrer-policy': 'no-referrer',
      // Requested again each time, but kept for going back to a refused form.
      'cache-control': 'no-cache',
    })
    .type('text/html; charset=utf-8')
    .send(toDocument(page, origin, language))
}

/**
 * The language of a page is in a parameter, in a folder, or at the end of the file's name. Other pages, which
 * the app opens without any of these, use the reader's own language. For the flash deals the app encodes the
 * whole parameter, so it is a part of the path.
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
