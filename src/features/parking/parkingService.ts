import type { MemberId } from '@/core/member/memberReplies'
import {
  autopayHeader,
  fileHeader,
  type HeaderSet,
  memberParkingHeader,
} from '@/core/requests/headers'
import { request } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'
import type { AutopayReply, CarInMall, CarPlate } from './member/memberParkingReducer'

/** Without a number the feed knows none. */
type VacancyReply = { carparks?: { available_bay?: number }[] }
type BayReply = { AvailableBay?: number | string }[]
type ChargerReply = { occupancy?: { available?: number | string } }

/** What a car park does not tell is no reason for an alert. */
const quietly = { ignoreStatusCheck: true, notShowTimeOutDialog: true }

/** The back ends of the car parks. */
export const parkingService = {
  async getParkingVacancy(url: string, headers: HeaderSet): Promise<VacancyReply> {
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
  async getCarPlateList(memberToken: string): Promise<{ lpnList?: CarPlate[] }> {
    const url = `${urls.carParkingContactlessUrl}/licensePlateList`
    return request({ method: 'POST', url, headers: memberParkingHeader(), data: { memberToken } })
  },
  /** The member's cars that the car parks know by their plates. */
  async getContactlessParkingInfo(memberToken: string): Promise<{ carList?: CarInMall[] }> {
    const url = `${urls.carParkingContactlessUrl}/parkingInfo`
    return request({ method: 'POST', url, headers: memberParkingHeader(), data: { memberToken } })
  },
  async getAutopayStatus(memId: MemberId, verifytoken: string): Promise<AutopayReply> {
    const url = `${urls.autopayParkingURL}/AppCheckStatus`
    return request({ method: 'POST', url, headers: autopayHeader, data: { memId, verifytoken } })
  },
}
