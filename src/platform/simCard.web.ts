import type { SimCard } from './simCard'

/** Browsers know of none. */
export const simCard: SimCard = {
  carrierName: () => Promise.resolve(null),
  mobileCountryCode: () => Promise.resolve(null),
}
