/** The number of a typed amount: 0 for an empty text, null for an invalid one. */
export function parseTextInvoice(text?: string | null): number | null {
  if (!text) return 0
  return /^\d+(\.\d?)?$/.test(text) ? Number(text) : null
}
