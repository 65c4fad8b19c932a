import { createDateObjFromString } from './dateWindows'

// Services and content files write one kind of value in several ways. Everything that is read from
// them goes through these functions, so that a "7" is a 7 in every list.

/** Many numbers come as texts. */
export type FileNumber = number | string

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

export function toFlag(value: unknown): boolean {
  return value === true || value === 'true'
}

/** Null for a missing date. One that nobody can read is an invalid date, which no record takes. */
export function toDate(text?: string | null): Date | null {
  return createDateObjFromString(text, FILE_DATE_PATTERN)
}

/** A value as records keep it that store it whole; the empty text for none. */
export function toJsonText(value: unknown): string {
  return value ? JSON.stringify(value) : ''
}

/**
 * The entries of a list that make sense: another one would break the whole screen that shows them.
 * Throws where there is no list.
 */
export function readEntries<Entry extends object>(
  list: unknown,
  makesSense: (entry: Partial<Entry>) => boolean,
): Entry[] {
  if (!Array.isArray(list)) throw new TypeError('The reply holds no list.')
  return list.filter((entry: Partial<Entry> | null) => entry && makesSense(entry)) as Entry[]
}

/** The same for a record of lists by their names. What else it holds is left out. */
export function readNamedLists<Entry extends object>(
  lists: Readonly<Record<string, unknown>>,
  makesSense: (entry: Partial<Entry>) => boolean,
): Record<string, Entry[]> {
  const named = Object.entries(lists).filter(([, list]) => Array.isArray(list))
  return Object.fromEntries(named.map(([name, list]) => [name, readEntries(list, makesSense)]))
}
