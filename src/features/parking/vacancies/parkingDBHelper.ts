import { readRecords } from '@/core/database/loadedLists'
import { localDatabase } from '@/core/database/localDatabase'
import type { NewRecords, Records } from '@/core/database/records'
import { checkMallRefreshTime, saveMallRefreshTime } from '@/core/database/refreshTimes'
import type { Patience } from '@/core/requests/request'
import { createDateObjFromString } from '@/core/values/dateWindows'
import { toNumber, toText, toWholeNumber } from '@/core/values/fileValues'
import { mallService } from '@/features/malls/records/mallService'
import type { CarParkVacancy } from './parkingVacanciesReducer'
import { fetchFreeBays, fetchFreeChargers } from './vacancyFeeds'

type Texts = Records['MultiLangText']

/** A car park as a mall's file has it: numbers may come as texts. */
type ParkingEntry = { [Field in keyof Records['Parking']]?: unknown } & {
  parking_name?: Texts
  parking_entrance?: Texts
  content_url?: Texts
  tnc_url?: Texts
  loc_long?: Texts
  online_date?: string
  offline_date?: string
}

const noTexts: Texts = { en: '', tc: '', sc: '' }
const toDay = (text?: string) => createDateObjFromString(text, 'DD-MM-YYYY')

const readCarPark = (entry: ParkingEntry): NewRecords['Parking'] => ({
  id: toWholeNumber(entry.id),
  mall_id: toWholeNumber(entry.mall_id),
  phase_id: toWholeNumber(entry.phase_id),
  type: toWholeNumber(entry.type),
  parking_name: { ...noTexts, ...entry.parking_name },
  parking_entrance: { ...noTexts, ...entry.parking_entrance },
  phone: toText(entry.phone),
  content_url: { ...noTexts, ...entry.content_url },
  tnc_url: { ...noTexts, ...entry.tnc_url },
  loc_long: { ...noTexts, ...entry.loc_long },
  loc_latitude: toNumber(entry.loc_latitude),
  loc_longitude: toNumber(entry.loc_longitude),
  get_vacancy_api: toText(entry.get_vacancy_api),
  evCharger: toText(entry.evCharger),
  online_date: toDay(entry.online_date),
  offline_date: toDay(entry.offline_date),
  api: toText(entry.api),
})

const toSlots = (count: number | null) => (count === null ? null : { value: count })

async function askCarPark(carPark: Records['Parking']): Promise<CarParkVacancy> {
  const [bays, chargers] = await Promise.all([fetchFreeBays(carPark), fetchFreeChargers(carPark)])
  const vacancy = { ...carPark, carSlotInfo: toSlots(bays) }
  return chargers === undefined ? vacancy : { ...vacancy, evChargerSlotInfo: toSlots(chargers) }
}

/** The malls' car parks, which the phone keeps, and what is free in them. */
export const parkingDBHelper = {
  /** Brings a mall's car parks up to date, where they were not looked at for a while. */
  async fetchMallParkingFromServer(mallId: number, patience?: Patience): Promise<true> {
    if (!checkMallRefreshTime(mallId, 'parkingLastRefreshTime')) return true
    const file = await mallService.getMallData(mallId, patience)
    if (!file) throw new Error(`The id ${mallId} stands for no single mall.`)
    const entries = (file.parking ?? []) as ParkingEntry[]
    // A file without car parks is rather a mistake than a mall that has closed them all.
    if (entries.length > 0) {
      const carParks = readRecords('Parking', entries, readCarPark)
      localDatabase.current().replace('Parking', { mall_id: mallId }, carParks)
    }
    saveMallRefreshTime(mallId, 'parkingLastRefreshTime')
    return true
  },
  async fetchParkingDataFromServer(mallIds: readonly number[]) {
    await Promise.all(mallIds.map(id => parkingDBHelper.fetchMallParkingFromServer(id)))
  },
  getParkingInfo(mallId: number, carParkId: number): Records['Parking'][] {
    return localDatabase.current().objects('Parking').filter({ mall_id: mallId, id: carParkId })
  },
  getParkingListByMall(mallId: number): Records['Parking'][] {
    return localDatabase.current().objects('Parking').filter({ mall_id: mallId })
  },
  /** Mall by mall, and in each as its car parks are stored. */
  async getUpdatedParkingDataForMalls(mallIds: readonly number[]): Promise<CarParkVacancy[]> {
    return Promise.all(mallIds.flatMap(parkingDBHelper.getParkingListByMall).map(askCarPark))
  },
}
