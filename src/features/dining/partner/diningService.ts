import type { Records } from '@/core/database/records'
import type { LongLanguageCode } from '@/core/language/languageCodes'
import { fileHeader } from '@/core/requests/headers'
import { request } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'
import { buildSettings } from '@/core/settings/buildSettings'
import { DINING_BOOK_TABLE_SCREEN, DINING_TICKET_NOW_SCREEN } from '@/core/settings/constants'
import type { CategoryEntry } from '@/features/malls/records/shopStore'
import type {
  BookingStatus,
  MyRecords,
  PickupOrderStatus,
  QueueStatus,
} from '../state/diningReducer'
import {
  type DiningScreen,
  fixPartnerAddress,
  getAllDiningAPIURL,
  getDiningAPIURL,
} from './partnerAddresses'

/** A restaurant as the restaurant partner lists it. What is stored unread is not named here. */
export type PartnerRestaurant = Readonly<Record<string, unknown>> & { rId: number | string }

/** What the back end of the meals to pick up answers; "0000" is success. */
type PickupReply<Content> = { errorCode: string; errorMessage?: string; content?: Content }

type Ticket = Records['DiningTicket']
type Booking = Records['DiningBookingReservation']

const get = <Reply>(url: string): Promise<Reply> =>
  request({ method: 'GET', url, headers: fileHeader })

/** How things stand with a ticket or a booking. Nothing where the partner does not say. */
async function getStatus<Status>(
  { mall_id, phase_id, ticket_type }: Ticket | Booking,
  screen: DiningScreen,
  query: string,
): Promise<Status | undefined> {
  const address = getDiningAPIURL(mall_id, phase_id, ticket_type, screen)
  if (!address) return undefined
  return request(
    { method: 'GET', url: fixPartnerAddress(address + query, mall_id), headers: fileHeader },
    { customTimeout: 20_000, resolveIfError: true },
  )
}

export const diningService = {
  async getShopCategoryList(): Promise<{ shop_cat: CategoryEntry[] }> {
    return get(`${urls.baseUrl}shop_cat.json`)
  },
  /** All restaurants of a mall; fails when one of the partner's addresses does. */
  async getDiningData(mallId: number): Promise<PartnerRestaurant[]> {
    const addresses = getAllDiningAPIURL(mallId).filter(address => address !== '-')
    const lists = await Promise.all(
      addresses.map(address =>
        get<unknown>(fixPartnerAddress(`${address}/rest_list.ashx?mall_id=${mallId}`, mallId)),
      ),
    )
    return lists.flatMap(list => {
      if (!Array.isArray(list)) throw new Error('The restaurant partner sent no list.')
      return list as PartnerRestaurant[]
    })
  },
  async getQueueDetails(tickets: readonly Ticket[]): Promise<MyRecords['ticketDetails']> {
    const details = tickets.map(async ticket => {
      const { mall_id, qId } = ticket
      const query = `/get_queue.ashx?mall_id=${mall_id}&q_id=${qId}`
      const status = await getStatus<QueueStatus>(ticket, DINING_TICKET_NOW_SCREEN, query)
      return [`${mall_id}_${qId}`, status] as const
    })
    return Object.fromEntries(await Promise.all(details))
  },
  async getBookingDetails(bookings: readonly Booking[]): Promise<MyRecords['bookingDetails']> {
    const details = bookings.map(async booking => {
      const { mall_id, revId, rId } = booking
      const query = `/get_rev.ashx?rev_id=${revId}&mall_id=${mall_id}&r_id=${rId}`
      const status = await getStatus<BookingStatus>(booking, DINING_BOOK_TABLE_SCREEN, query)
      return [`${mall_id}_${revId}`, status] as const
    })
    return Object.fromEntries(await Promise.all(details))
  },
  async getPickupRealTimeOrderStatus(
    memberToken: string,
    mallId: string,
    lang: LongLanguageCode,
  ): Promise<PickupReply<PickupOrderStatus[]>> {
    const url = `${urls.diningPickupBackendUrl}/realTimeOrderStatus`
    const headers = { 'x-api-key': buildSettings.PICKUP_API_KEY }
    return request(
      { method: 'POST', url, headers, data: { memberToken, mallId, lang } },
      { ignoreStatusCheck: true, notShowTimeOutDialog: true },
    )
  },
}
