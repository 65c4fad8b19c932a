import type { LangText, Mall } from '@/core/database/records'
import {
  anything,
  id,
  jsonText,
  langText,
  list,
  number,
  optional,
  or,
  shape,
  text,
  type ValueOf,
  wholeNumber,
} from '@/core/requests/readers'
import { createStoredDate } from '@/core/values/dateWindows'
import { FILE_DATE_PATTERN } from '@/core/values/fileValues'
import type { FloorEntry } from './floorPlanDBHelper'
import { getInfoByData } from './jsonTexts'

const noTexts: LangText = { en: '', sc: '', tc: '' }

/** A field that is cleared if a newer file no longer contains it. */
const note = or<string | null>(text, null)
/** "1" for yes. */
const sign = or(text, '0')

const dish = shape({
  id,
  spDishesName: langText,
  spDishesImage: or(text, ''),
  price: number,
  qty: number,
})

export const shopEntry = shape({
  id: wholeNumber,
  mall_id: optional(wholeNumber),
  cat_id: or(list(wholeNumber), []),
  main_cat_id: or(list(wholeNumber), []),
  display_main_cat: jsonText(id),
  shop_name: jsonText(langText),
  shop_floor: jsonText(list(id)),
  shop_no: jsonText(anything),
  shop_title: jsonText(anything),
  shop_description: jsonText(anything),
  open_hour: jsonText(langText),
  menu: jsonText(anything),
  menu2: jsonText(anything),
  menu3: jsonText(anything),
  preOrder: jsonText(list(dish)),
  /** "DD-MM-YYYY HH:mm:ss", like the three after it. */
  new_shop_start_date: optional(text),
  new_shop_end_date: optional(text),
  online_date: optional(text),
  offline_date: optional(text),
  shopUnits: or(list(shape({ shop_unit: or(text, ''), floor_id: optional(id) })), []),
  /** The restaurant partner's id. */
  vittly: or(wholeNumber, 0),
  table_booking: sign,
  ticket: sign,
  newShop: sign,
  hasOffer: sign,
  phase_id: note,
  phone: note,
  shop_logo: note,
  shop_front: note,
  url: note,
  mall_coupon: note,
  remarks1: note,
  remarks2: note,
  status: note,
  share_url: note,
  shop_type: note,
  myFavouriteRestaurantImage: note,
  ticket_type: note,
})
type ShopEntry = ValueOf<typeof shopEntry>
type Unit = ShopEntry['shopUnits'][number]
type PhaseEntry = { phase_id?: string | number; phase_name?: LangText }

/** Adds the names of floors and buildings to the units of a shop. */
export function createUnitNames(floors: readonly FloorEntry[], mall: Mall) {
  const phases = getInfoByData<PhaseEntry>(mall.phase)
  const phaseNames = new Map(phases.map(({ phase_id, phase_name }) => [phase_id, phase_name]))
  // The id is a text in some shops, but a number in the floors.
  const floorsById = new Map(floors.map(floor => [String(floor.id), floor]))
  return (unit: Unit) => {
    const floor = floorsById.get(String(unit.floor_id))
    const phaseName = floor && phaseNames.get(floor.phaseId)
    return { ...unit, floorName: floor?.floor ?? noTexts, phaseName: phaseName ?? noTexts }
  }
}

const toDate = (date?: string) => createStoredDate(date, FILE_DATE_PATTERN)

/** A shop's record from the file of its mall, without the shopper's bookmark. */
export function readShop(
  { menu: menu1, shopUnits, ...entry }: ShopEntry,
  mallId: number,
  nameUnit: ReturnType<typeof createUnitNames>,
) {
  return {
    ...entry,
    mall_id: entry.mall_id ?? mallId,
    menu1,
    new_shop_start_date: toDate(entry.new_shop_start_date),
    new_shop_end_date: toDate(entry.new_shop_end_date),
    online_date: toDate(entry.online_date),
    offline_date: toDate(entry.offline_date),
    shopUnits: shopUnits.length > 0 ? JSON.stringify(shopUnits.map(nameUnit)) : '',
    vittly: Math.max(0, entry.vittly),
  }
}
