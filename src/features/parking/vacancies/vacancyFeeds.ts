import { md5 } from '@noble/hashes/legacy'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils'
import type { Records } from '@/core/database/records'
import { getValidLanguageCodeForParkingVacancy } from '@/core/language/languageCodes'
import { parkingVacancyHeader } from '@/core/requests/headers'
import { urls } from '@/core/requests/urls'
import { buildSettings } from '@/core/settings/buildSettings'
import { store } from '@/core/state'
import { toWholeNumber } from '@/core/values/fileValues'
import { parkingService } from '@/features/parking/service/parkingService'
import { readCarFeed } from '@/features/parking/service/readCarFeed'

type CarPark = Records['Parking']

const toCount = (value: unknown) => {
  const count = toWholeNumber(value)
  return Number.isNaN(count) ? null : count
}

async function askForBays(address: string): Promise<unknown> {
  // An empty address would match every other one.
  if (urls.parkingVacancyUrl && address.includes(urls.parkingVacancyUrl)) {
    const lang = getValidLanguageCodeForParkingVacancy(store.getState().settings.vipLanguage)
    const url = address.includes('lang') ? address : `${address}&lang=${lang}`
    const reply = await parkingService.getParkingVacancy(url, parkingVacancyHeader)
    const bays = typeof reply === 'object' ? reply.carparks?.[0]?.available_bay : undefined
    // A negative number means that it is unknown.
    return bays !== undefined && bays >= 0 ? bays : null
  }
  if (address.includes('getvacancy.aspx')) {
    const feed = await readCarFeed(await parkingService.getParkingVacancy(address), 'vacancyinfo')
    return feed?.vacancy
  }
  if (address.includes('qelo_get_available_bay.php')) {
    const [first] = await parkingService.getAvailableBay(address)
    return first?.AvailableBay
  }
  return null
}

export async function fetchFreeBays({ get_vacancy_api }: CarPark): Promise<number | null> {
  return askForBays(get_vacancy_api).then(toCount, () => null)
}

/** The number of free EV chargers in a car park; undefined if it has none, null if the number is unknown. */
export async function fetchFreeChargers({ id }: CarPark): Promise<number | null | undefined> {
  const timestamp = Math.floor(Date.now() / 1000)
  const text = `siteID=${id}&timestamp=${timestamp}${buildSettings.EV_CHARGER_SALT}`
  const sign = bytesToHex(md5(utf8ToBytes(text)))
  const reply = await parkingService.getEvCharger(id, timestamp, sign).catch(() => null)
  if (!reply?.occupancy) return null
  const { available } = reply.occupancy
  return available === undefined ? undefined : toCount(available)
}
