import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import { colors } from '@/ui/theme'
import type { CarParkVacancy } from './parkingVacanciesReducer'

type Slots = CarParkVacancy['carSlotInfo'] | undefined

const MOST_SLOTS = 99
/** From here on there is room enough. */
const MANY_SLOTS = 10

/** How many bays or chargers are free, as short as a pin on the map; "-" where nobody knows. */
export function getDisplayVacancySlotsText(slots: Slots): string {
  if (!slots) return '-'
  return slots.value > MOST_SLOTS ? `${MOST_SLOTS}+` : String(slots.value)
}

export function getStyleBasedOnSlotInfoValue(slots: Slots): { color: string } {
  if (!slots) return { color: colors.quiet }
  return { color: slots.value < MANY_SLOTS ? colors.warning : colors.success }
}

/** A car park in the interface language. */
export function toCarParkRow(carPark: CarParkVacancy) {
  const { carSlotInfo, evChargerSlotInfo } = carPark
  return {
    ...carPark,
    name: getInfoByLanguageObj(carPark.parking_name),
    address: getInfoByLanguageObj(carPark.loc_long),
    carSlots: getDisplayVacancySlotsText(carSlotInfo),
    carSlotsTextStyle: getStyleBasedOnSlotInfoValue(carSlotInfo),
    /** Also where the number of free ones is not known. */
    evChargeAvailable: evChargerSlotInfo !== undefined,
    evChargerSlots: getDisplayVacancySlotsText(evChargerSlotInfo),
    evChargerSlotsTextStyle: getStyleBasedOnSlotInfoValue(evChargerSlotInfo),
    /** The page of its offers; the empty text where it has none. */
    parkingOffersWebViewUrl: getInfoByLanguageObj(carPark.content_url),
  }
}

export type CarParkRow = ReturnType<typeof toCarParkRow>
