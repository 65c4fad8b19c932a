import type { LangText, Shop } from '@/core/database/records'
import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import { toText } from '@/core/values/fileValues'
import { getInfoByData } from '@/features/malls/records/jsonTexts'

type Unit = { shop_unit?: string; floorName?: LangText; phaseName?: LangText }

const joinKnown = (texts: readonly (string | undefined)[], between: string) =>
  texts.filter(Boolean).join(between)

type WithUnits = Pick<Shop, 'shopUnits'>

const readUnits = ({ shopUnits }: WithUnits) =>
  getInfoByData<Unit | null>(shopUnits).filter(unit => unit !== null)

/** "Phase 1 L2, 201 & 202". Rows only have room for a number, from `getShopNo` in `diningUtil`. */
export const getShopNo = (shop: WithUnits) => describeUnits(readUnits(shop))

/** Only the first unit, where the restaurant has its entrance. */
export const getEntranceNo = (shop: WithUnits) => describeUnits(readUnits(shop).slice(0, 1))

function describeUnits(units: readonly Unit[]): string {
  const floor = [units[0]?.phaseName, units[0]?.floorName].map(getInfoByLanguageObj)
  const numbers = units.map(unit => unit.shop_unit)
  return joinKnown([joinKnown(floor, ' '), joinKnown(numbers, ' & ')], ', ')
}

/** The id of the shop's floor for the floor plan; empty if there is none. */
export function getShopFloorId({ shop_floor }: Pick<Shop, 'shop_floor'>): string {
  return toText(getInfoByData(shop_floor)[0]).trim()
}
