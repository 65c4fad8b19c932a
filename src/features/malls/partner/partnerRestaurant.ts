import {
  flag,
  jsonText,
  or,
  type Reader,
  shape,
  text,
  type ValueOf,
  wholeNumber,
} from '@/core/requests/readers'

type TextFields<Stem extends string> = `${Stem}${'En' | 'Zht' | 'Zhs'}`

/** A text of the restaurant partner in three fields: "suspendEn", "suspendZht" and "suspendZhs". */
export type PartnerTexts<Stem extends string> = Partial<Record<TextFields<Stem>, string>>

/** Reads such a text in all its fields. */
export const inEachLanguage = <Stem extends string, Value>(stem: Stem, reader: Reader<Value>) =>
  Object.fromEntries(['En', 'Zht', 'Zhs'].map(ending => [stem + ending, reader])) as Record<
    TextFields<Stem>,
    Reader<Value>
  >

const kept = or(text, '')
const keptAsJson = jsonText(text)

/** A restaurant as the partner lists it, and as the phone keeps it. */
export const partnerRestaurant = shape({
  rId: wholeNumber,
  ...inEachLanguage('name', kept),
  shopNo: kept,
  ...inEachLanguage('foodType', kept),
  phone: keptAsJson,
  orderEnable: or(flag, false),
  start1: keptAsJson,
  close1: keptAsJson,
  start2: keptAsJson,
  close2: keptAsJson,
  lastOrderTime: keptAsJson,
  ...inEachLanguage('suspend', keptAsJson),
  reservationEnable: or(flag, false),
})
export type PartnerRestaurant = ValueOf<typeof partnerRestaurant>
