import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import { colors } from '@/ui/theme'
import type { CarParkVacancy } from './parkingVacanciesReducer'

type Slots = CarParkVacancy['carSlotInfo'] | undefined

const MOST_SLOTS = 99
/** From this number on, it is shown in green. */
const MANY_SLOTS = 10

/** The number of free bays or chargers, short enough for a pin on the map; "-" if it is unknown. */
export function getDisplayVacancySlotsText(slots: Slots): string {
  if (!slots) return '-'
  return slots.value > MOST_SLOTS ? `${MOST_SLOTS}+` : String(slots.value)
}

export function getStyleBasedOnSlotInfoValue(slots: Slots): { color: string } {
  if (!slots) return { color: colors.quiet }
  return { color: slots.value < MANY_SLOTS ? colors.warning : colors.success }
}

export function toCarParkRow(carPark: CarParkVacancy) {
  const { carSlotInfo, evChargerSlotInfo } = carPark
  return {
    ...carPark,
    name: getInfoByLanguageObj(carPark.parking_name),
    address: getInfoByLanguageObj(carPark.loc_long),
    carSlots: getDisplayVacancySlotsText(carSlotInfo),
    carSlotsTextStyle: getStyleBasedOnSlotInfoValue(carSlotInfo),
    /** Whether there are chargers, even if the number of free ones is unknown. */
    evChargeAvailable: evChargerSlotInfo !== undefined,
    evChargerSlots: getDisplayVacancySlotsText(evChargerSlotInfo),
    evChargerSlotsTextStyle: getStyleBasedOnSlotInfoValue(evChargerSlotInfo),
    /** The page with its offers; empty if there is none. */
    parkingOffersWebViewUrl: getInfoByLanguageObj(carPark.content_url),
  }
}

export type CarParkRow = ReturnType<typeof toCarParkRow>
