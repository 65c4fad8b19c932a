// Ids and prices keep the form in which they came. Where they are compared or counted, they go through
// these functions, so that a "7" is a 7 everywhere.

/** How the content files write most of their dates. */
export const FILE_DATE_PATTERN = 'DD-MM-YYYY HH:mm:ss'

/** A text, or a number as a text. Anything else is the empty text. */
export function toText(value: unknown): string {
  return typeof value === 'string' || typeof value === 'number' ? String(value) : ''
}

/** The whole number that a text begins with. NaN, which no record takes, where there is none. */
export function toWholeNumber(value: unknown): number {
  return Number.parseInt(String(value), 10)
}

/** The number that a text begins with, and 0 where there is none: for places and prices, not for ids. */
export function toNumber(value: unknown): number {
  return Number.parseFloat(String(value)) || 0
}

/** A value as records keep it that store it whole; the empty text for none. */
export function toJsonText(value: unknown): string {
  return value ? JSON.stringify(value) : ''
}
