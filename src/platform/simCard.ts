import * as Cellular from 'expo-cellular'

export type SimCard = {
  /** Null without a card, or if the system does not tell; the same for the country code. */
  carrierName(): Promise<string | null>
  /** Three digits, "454" for Hong Kong. */
  mobileCountryCode(): Promise<string | null>
}

export const simCard: SimCard = {
  carrierName: () => Cellular.getCarrierNameAsync(),
  mobileCountryCode: () => Cellular.getMobileCountryCodeAsync(),
}
