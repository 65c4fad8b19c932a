export function numberAddComma(number: number | string): string {
  return String(number).replace(/\B(?=(\d{3})+(?!\d))/g, ',')
}

const randomText = () => Math.random().toString(36).slice(2, 15)

/** An id for records that never leave the phone. It is not a standard UUID. */
export function generateUUID(): string {
  return randomText() + randomText()
}
