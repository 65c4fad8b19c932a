/** A number of a content file, where many come as texts. NaN, which no record takes, for the rest. */
export function toWholeNumber(value: unknown): number {
  return Number.parseInt(String(value), 10)
}

/** A value as records keep it that store it whole; the empty text for none. */
export function toJsonText(value: unknown): string {
  return value ? JSON.stringify(value) : ''
}
