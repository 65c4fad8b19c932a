/** Many numbers of the content files come as texts. */
export type FileNumber = number | string

/** How the content files write most of their dates. */
export const FILE_DATE_PATTERN = 'DD-MM-YYYY HH:mm:ss'

/** The number that a content file means. NaN, which no record takes, for what is none. */
export function toWholeNumber(value: unknown): number {
  return Number.parseInt(String(value), 10)
}

/** A value as records keep it that store it whole; the empty text for none. */
export function toJsonText(value: unknown): string {
  return value ? JSON.stringify(value) : ''
}
