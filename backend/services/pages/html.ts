import type { LangText } from '../../world/texts'

/**
 * Markup that is safe to send. It can only be created by `html`, so that a plain text can't be mistaken for
 * it.
 */
export class Html {
  constructor(readonly markup: string) {}
}

type Value = string | number | Html | null | undefined | false | readonly Value[]

/** Builds markup; every text put into it is escaped. */
export function html(parts: TemplateStringsArray, ...values: Value[]): Html {
  return new Html(
    parts.reduce((markup, part, index) => markup + toMarkup(values[index - 1]) + part),
  )
}

/** A text as an HTML fragment, as the lists contain it in descriptions; an empty one stays empty. */
export function toParagraph(text: string): string {
  return text && html`<p>${text}</p>`.markup
}

export function toParagraphs({ en, tc, sc }: LangText): LangText {
  return { en: toParagraph(en), tc: toParagraph(tc), sc: toParagraph(sc) }
}

function toMarkup(value: Value): string {
  if (value instanceof Html) return value.markup
  if (Array.isArray(value)) return value.map(toMarkup).join('')
  if (typeof value === 'string' || typeof value === 'number') return escape(String(value))
  return ''
}

const signs: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
}

function escape(text: string): string {
  return text.replace(/[&<>"']/g, sign => signs[sign]!)
}
