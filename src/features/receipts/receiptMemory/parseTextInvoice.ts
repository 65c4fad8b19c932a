/** The number that a typed amount stands for: 0 for an empty text, null for anything else. */
export function parseTextInvoice(text?: string | null): number | null {
  if (!text) return 0
  return /^\d+(\.\d?)?$/.test(text) ? Number(text) : null
}
