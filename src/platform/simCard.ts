import * as Cellular from 'expo-cellular'

export type SimCard = {
  /** Null like the country's code where there is no card, or the system does not tell. */
  carrierName(): Promise<string | null>
  /** Of three digits, "454" for Hong Kong. */
  mobileCountryCode(): Promise<string | null>
}

export const simCard: SimCard = {
  carrierName: () => Cellular.getCarrierNameAsync(),
  mobileCountryCode: () => Cellular.getMobileCountryCodeAsync(),
}
