import { localDatabase } from '@/core/database/localDatabase'
import type { NewRecords, Records } from '@/core/database/records'
import { checkMallRefreshTime, saveMallRefreshTime } from '@/core/database/refreshTimes'
import {
  degrees,
  langText,
  optional,
  or,
  read,
  shape,
  storedList,
  text,
  type ValueOf,
  wholeNumber,
} from '@/core/requests/readers'
import type { Patience } from '@/core/requests/request'
import { createStoredDate } from '@/core/values/dateWindows'
import { mallService } from '@/features/malls/records/mallService'
import type { CarParkVacancy } from './parkingVacanciesReducer'
import { fetchFreeBays, fetchFreeChargers } from './vacancyFeeds'

const texts = or(langText, { en: '', tc: '', sc: '' })

const carParkEntry = shape({
  id: wholeNumber,
  phase_id: or(wholeNumber, 0),
  type: or(wholeNumber, 0),
  parking_name: texts,
  parking_entrance: texts,
  phone: or(text, ''),
  content_url: texts,
  tnc_url: texts,
  loc_long: texts,
  loc_latitude: degrees,
  loc_longitude: degrees,
  get_vacancy_api: or(text, ''),
  evCharger: or(text, ''),
  online_date: optional(text),
  offline_date: optional(text),
  api: or(text, ''),
})

const toDay = (date?: string) => createStoredDate(date, 'DD-MM-YYYY')

const toRecord = (entry: ValueOf<typeof carParkEntry>, mallId: number): NewRecords['Parking'] => ({
  ...entry,
  mall_id: mallId,
  online_date: toDay(entry.online_date),
  offline_date: toDay(entry.offline_date),
})

const toSlots = (count: number | null) => (count === null ? null : { value: count })

export const parkingDBHelper = {
  async fetchMallParkingFromServer(mallId: number, patience?: Patience): Promise<true> {
    if (!checkMallRefreshTime(mallId, 'parkingLastRefreshTime')) return true
    const file = await mallService.getMallData(mallId, patience)
    if (!file) throw new Error(`The id ${mallId} stands for no single mall.`)
    const entries = read(storedList(carParkEntry), file.parking ?? [])
    // A file without car parks is more likely a mistake, so the stored ones are kept.
    if (entries.length > 0) {
      const carParks = entries.map(entry => toRecord(entry, mallId))
      localDatabase.current().replace('Parking', { mall_id: mallId }, carParks)
    }
    saveMallRefreshTime(mallId, 'parkingLastRefreshTime')
    return true
  },
  /** Fails if the update of one mall does, but only after the others were updated. */
  async fetchParkingDataFromServer(mallIds: readonly number[], patience?: Patience) {
    const refreshes = mallIds.map(id => parkingDBHelper.fetchMallParkingFromServer(id, patience))
    await Promise.allSettled(refreshes)
    await Promise.all(refreshes)
  },
  getParkingInfo(mallId: number, carParkId: number): Records['Parking'][] {
    return localDatabase.current().objects('Parking').filter({ mall_id: mallId, id: carParkId })
  },
  getParkingListByMall(mallId: number): Records['Parking'][] {
    return localDatabase.current().objects('Parking').filter({ mall_id: mallId })
  },
  /** As a feed may take long, `show` gets the car parks at once, and again after each number that arrives. */
  async getUpdatedParkingDataForMalls(
    mallIds: readonly number[],
    show?: (known: CarParkVacancy[]) => void,
  ): Promise<CarParkVacancy[]> {
    const carParks = mallIds.flatMap(parkingDBHelper.getParkingListByMall)
    let known: CarParkVacancy[] = carParks
    show?.(known)
    function tell({ id }: Records['Parking'], told: Partial<CarParkVacancy>) {
      known = known.map(carPark => (carPark.id === id ? { ...carPark, ...told } : carPark))
      show?.(known)
    }
    await Promise.all(
      carParks.flatMap(carPark => [
        fetchFreeBays(carPark).then(bays => tell(carPark, { carSlotInfo: toSlots(bays) })),
        fetchFreeChargers(carPark).then(chargers => {
          if (chargers !== undefined) tell(carPark, { evChargerSlotInfo: toSlots(chargers) })
        }),
      ]),
    )
    return known
  },
}
