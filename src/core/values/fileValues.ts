// Ids and prices are stored as they came, as numbers or texts. With these functions, "7" equals 7.

/** The format of most dates in the content files. */
export const FILE_DATE_PATTERN = 'DD-MM-YYYY HH:mm:ss'

/** A text, or a number as a text. Empty for anything else. */
export function toText(value: unknown): string {
  return typeof value === 'string' || typeof value === 'number' ? String(value) : ''
}

/** The whole number at the beginning of a text, or NaN, which no record accepts. */
export function toWholeNumber(value: unknown): number {
  return Number.parseInt(String(value), 10)
}

/** The number at the beginning of a text, or 0: for positions and prices, not for ids. */
export function toNumber(value: unknown): number {
  return Number.parseFloat(String(value)) || 0
}

/** The JSON text of a value, for records that store it whole; empty if there is none. */
export function toJsonText(value: unknown): string {
  return value ? JSON.stringify(value) : ''
}
