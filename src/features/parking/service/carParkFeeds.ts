import { getLanguageCodeFromLanguageSetting } from '@/core/language/languageCodes'
import {
  carLocInfoHeader,
  fileHeader,
  type HeaderSet,
  noCacheHeader,
} from '@/core/requests/headers'
import { type Patience, request } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'
import { store } from '@/core/state'

/** Without a number the feed knows none. */
type VacancyReply = { carparks?: { available_bay?: number }[] }
type BayReply = { AvailableBay?: number | string }[]
type ChargerReply = { occupancy?: { available?: number | string } }

/** Where the cameras of a car park have seen a car. */
export type CarLocationResult = {
  /** 0 for found. */
  resCode?: number
  resMsg?: string
  data?: {
    floorName: string
    spaceNo: string
    inTime: string
    /** In minutes. */
    parkTime: number | string
  }[]
}

const xmlHeader: HeaderSet = { 'Content-Type': 'application/xml', ...noCacheHeader }

/** What a car park does not tell is no reason for an alert. */
const quietly = { ignoreStatusCheck: true, notShowTimeOutDialog: true }

/** Puts the car into an address that was stored with another one, or with none. */
function toSearchAddress(address: string, plate: string, cardNo = ''): string {
  const place = address.indexOf('?')
  if (place < 0) return address
  const plateField = address.includes('licenceplate') ? 'licenceplate' : 'lpn'
  const lang = getLanguageCodeFromLanguageSetting(store.getState().settings.vipLanguage)
  const [car, card] = [plate, cardNo].map(encodeURIComponent)
  return `${address.slice(0, place)}?${plateField}=${car}&cardNo=${card}&lang=${lang}`
}

/** The car parks' own back ends, whose addresses stand in the records of the car parks. */
export const carParkFeeds = {
  /** Answers with XML or, where the address is one of the vacancy service, with a record. */
  async getParkingVacancy(
    url: string,
    headers: HeaderSet = xmlHeader,
  ): Promise<VacancyReply | string> {
    return request({ method: 'GET', url, headers }, quietly)
  },
  async getAvailableBay(url: string): Promise<BayReply> {
    return request({ method: 'GET', url, headers: fileHeader })
  },
  async getEvCharger(siteId: number, timestamp: number, sign: string): Promise<ChargerReply> {
    const query = `siteID=${siteId}&timestamp=${timestamp}&sign=${sign}`
    const url = `${urls.evChargerBaseUrl}?${query}`
    return request({ method: 'GET', url, headers: fileHeader }, quietly)
  },
  /** Answers with XML. */
  async searchForCar(
    address: string,
    plate: string,
    cardNo?: string,
    patience?: Patience,
  ): Promise<string> {
    const url = toSearchAddress(address, plate, cardNo)
    return request({ method: 'GET', url, headers: xmlHeader, responseType: 'text' }, patience)
  },
  /** Takes the plate in the form that `encipherPlate` gives it. */
  async getCarLocInfo(url: string, data: string, patience?: Patience): Promise<CarLocationResult> {
    return request({ method: 'POST', url, headers: carLocInfoHeader, data: { data } }, patience)
  },
}
