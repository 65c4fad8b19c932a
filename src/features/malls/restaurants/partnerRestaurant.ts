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

/** A text of the restaurant partner in three languages: "suspendEn", "suspendZht" and "suspendZhs". */
export type PartnerTexts<Stem extends string> = Partial<Record<TextFields<Stem>, string>>

export const inEachLanguage = <Stem extends string, Value>(stem: Stem, reader: Reader<Value>) =>
  Object.fromEntries(['En', 'Zht', 'Zhs'].map(ending => [stem + ending, reader])) as Record<
    TextFields<Stem>,
    Reader<Value>
  >

const kept = or(text, '')
const keptAsJson = jsonText(text)

/** A restaurant in the partner's list, which is also how the phone stores it. */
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
