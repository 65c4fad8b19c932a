import type { SimCard } from './simCard'

/** Browsers can't read the card. */
export const simCard: SimCard = {
  carrierName: () => Promise.resolve(null),
  mobileCountryCode: () => Promise.resolve(null),
}
