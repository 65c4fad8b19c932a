import { getLanguageCodeFromLanguageSetting } from '@/core/language/languageCodes'
import {
  carLocInfoHeader,
  fileHeader,
  type HeaderSet,
  noCacheHeader,
} from '@/core/requests/headers'
import {
  anything,
  choose,
  id,
  list,
  number,
  optional,
  type Reader,
  shape,
  text,
  type ValueOf,
} from '@/core/requests/readers'
import { type Patience, request } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'
import { store } from '@/core/state'

/** Only the first entry of these lists counts. If it is invalid, the next one must not replace it. */
const inOrder = <Entry>(entry: Reader<Entry>) => list(optional(entry))

/** A missing number means that it is unknown. */
const vacancyReply = shape({
  carparks: optional(inOrder(shape({ available_bay: optional(number) }))),
})
type VacancyReply = ValueOf<typeof vacancyReply>

const bayReply = inOrder(shape({ AvailableBay: optional(id) }))

/** A missing `available` means that there are no chargers; null, that the number of free ones is unknown. */
const chargerReply = shape({ occupancy: optional(shape({ available: anything })) })

const carLocation = shape({
  /** 0 if the car was found. */
  resCode: optional(number),
  data: optional(
    inOrder(
      shape({
        floorName: optional(text),
        spaceNo: optional(text),
        inTime: optional(text),
        /** In minutes. */
        parkTime: optional(id),
      }),
    ),
  ),
})

const xmlHeader: HeaderSet = { 'Content-Type': 'application/xml', ...noCacheHeader }

/** The page works without these data, so no alert is shown. */
const quietly = { ignoreStatusCheck: true, notShowTimeOutDialog: true }

/** Adds the car to a stored address, replacing another car's data. */
function toSearchAddress(address: string, plate: string, cardNo = ''): string {
  const place = address.indexOf('?')
  if (place < 0) return address
  const plateField = address.includes('licenceplate') ? 'licenceplate' : 'lpn'
  const lang = getLanguageCodeFromLanguageSetting(store.getState().settings.vipLanguage)
  const [car, card] = [plate, cardNo].map(encodeURIComponent)
  return `${address.slice(0, place)}?${plateField}=${car}&cardNo=${card}&lang=${lang}`
}

/** The car parks' own back ends. Their addresses are in the records of the car parks. */
export const carParkFeeds = {
  /** Returns XML, or an object from the vacancy service. */
  getParkingVacancy(url: string, headers: HeaderSet = xmlHeader) {
    const reader = choose<VacancyReply | string>(body =>
      typeof body === 'string' ? text : vacancyReply,
    )
    return request({ method: 'GET', url, headers }, reader, quietly)
  },
  getAvailableBay: (url: string) =>
    request({ method: 'GET', url, headers: fileHeader }, bayReply, quietly),
  getEvCharger(siteId: number, timestamp: number, sign: string) {
    const query = `siteID=${siteId}&timestamp=${timestamp}&sign=${sign}`
    const url = `${urls.evChargerBaseUrl}?${query}`
    return request({ method: 'GET', url, headers: fileHeader }, chargerReply, quietly)
  },
  /** Answers with XML. */
  searchForCar(address: string, plate: string, cardNo?: string, patience?: Patience) {
    const url = toSearchAddress(address, plate, cardNo)
    const headers = xmlHeader
    const record = { method: 'GET', url, headers, responseType: 'text' } as const
    return request(record, text, patience)
  },
  /** Takes an encrypted plate from `encipherPlate`. */
  getCarLocInfo(url: string, plate: string, patience?: Patience) {
    const headers = carLocInfoHeader
    const data = { data: plate }
    const record = { method: 'POST', url, headers, data } as const
    return request(record, carLocation, patience)
  },
}
