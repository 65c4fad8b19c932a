/** The keys by rows. The amount is a text of digits, in tens of point dollars. */
export const keyRows = [
  ['1', '2', '3'],
  ['4', '5', '6'],
  ['7', '8', '9'],
  ['00', '0', 'delete'],
] as const

type AmountKey = (typeof keyRows)[number][number]

const MAX_DIGITS = 6

export const toPointDollars = (amount: string) => Number(`${amount}0`)

/** The amount after a key was pressed. An empty amount is "0". */
export function pressKey(amount: string, key: AmountKey): string {
  if (key === 'delete') return amount.slice(0, -1) || '0'
  return amount === '0' ? key : amount + key
}

export function isKeyDisabled(amount: string, key: AmountKey): boolean {
  if (key === 'delete') return false
  const isZero = key === '0' || key === '00'
  return amount.length + key.length > MAX_DIGITS || (isZero && amount === '0')
}
