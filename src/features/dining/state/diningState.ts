import type { ActionReducerMapBuilder } from '@reduxjs/toolkit'
import type { Shop } from '@/core/database/records'
import type { FilterGroup } from '@/ui/sortAndFilter/filterGroups'
import type { DiningType } from '../diningTypes'
import type {
  BookingDetail,
  BookingReply,
  BookingTimes,
  LiveBooking,
  PickupOrder,
  PickupOrderDetail,
  PickupOrderStatus,
  PickupRestaurant,
  QueueDetail,
  QueueStatus,
  Status,
  TicketReply,
} from '../partner/partnerReplies'
import type { DiningRecord } from '../records/diningReservationHelper'
import type { ShopRewardMap } from '../records/shopRewardRows'
import type { CancelledBooking } from './bookingActions'
import type { ListLoads } from './listLoads'

/** Only the part that the reducer needs; screens may store more of a mall. */
export type NearbyMall = { mallId: number }
export type NearbyEntry = { nearbyMallInfo: NearbyMall; items: readonly Shop[] }

export type MyRecords = {
  /** The records on the phone, from the last twelve hours on. */
  myRecords: DiningRecord[]
  /** By the mall's id and the ticket's `qId`, joined by "_". Tickets with an unknown state are missing. */
  ticketDetails: Record<string, Status<QueueStatus>>
  /** By the mall's id and the booking's `revId`. */
  bookingDetails: Record<string, Status<LiveBooking>>
}

type ListFilter = { sortIndex: number; filterGroups: FilterGroup[] }

export type DiningState = MyRecords & {
  /** Write-only. Both belong to all requests of the feature: whether any is running, and the last error. */
  isLoading: boolean
  error: unknown
  listLoads: ListLoads

  diningData: readonly Shop[]
  /** Whether the mall has a restaurant partner. */
  hasVittlyUrl: boolean
  searchKeyword: string
  directory: readonly Shop[]
  directoryFilter: ListFilter
  shoppingData: readonly Shop[]
  shoppingDataFilter: ListFilter
  shoppingRewardData: ShopRewardMap
  bookmarkedShops: readonly Shop[]
  nearbyData: NearbyEntry[]
  /** Write-only. The kind of list that the nearby malls were last asked for. */
  nearbyScreen: DiningType | null

  /** Write-only. */
  ticketNowDetailData: QueueDetail | null
  /** Write-only. */
  hasDuplicatedTicket: boolean | null
  /** Write-only. The `qId` of the ticket that the member holds at the restaurant. */
  currentQueueId: number | null
  /** Write-only. */
  ticketSubmitResult: TicketReply | null
  /** The switch for reminders in the forms of queues and of bookings. */
  isAllowNotification: boolean

  /** Write-only. */
  bookTableDetailData: BookingDetail | null
  /** Write-only. */
  bookingRevTime: BookingTimes | null
  /** Write-only. */
  hasDuplicatedBooking: boolean | null
  /** Write-only. */
  bookingSubmitResult: BookingReply | null
  /** Write-only. */
  cancelBookingResult: CancelledBooking | null
  /** Write-only. How the booking stands whose page is open. */
  bookingDetail: Status<LiveBooking>

  /** By mall; null while a list loads, and after it has failed. */
  pickupDatas: Record<number, PickupRestaurant[] | null>
  /** Write-only. */
  myPickupData: PickupOrder[]
  /** Write-only. */
  pickupDetailData: PickupOrderDetail | null
  /** Write-only. Null while it is asked for. */
  realTimeOrderStatus: PickupOrderStatus[] | null
}

declare module '@/core/state' {
  interface AppState {
    dining: DiningState
  }
}

const createGroups = (...groupIds: number[]): FilterGroup[] =>
  groupIds.map(groupId => ({ groupId, isAllSelected: true, categories: [] }))

export const initialState: DiningState = {
  isLoading: true,
  error: null,
  listLoads: {},

  diningData: [],
  hasVittlyUrl: true,
  searchKeyword: '',
  directory: [],
  directoryFilter: { sortIndex: 0, filterGroups: createGroups(0, 1) },
  shoppingData: [],
  shoppingDataFilter: { sortIndex: 0, filterGroups: createGroups(0) },
  shoppingRewardData: {},
  bookmarkedShops: [],
  nearbyData: [],
  nearbyScreen: null,

  ticketNowDetailData: null,
  hasDuplicatedTicket: null,
  currentQueueId: null,
  ticketSubmitResult: null,
  isAllowNotification: false,

  bookTableDetailData: null,
  bookingRevTime: null,
  hasDuplicatedBooking: null,
  bookingSubmitResult: null,
  cancelBookingResult: null,
  bookingDetail: null,

  myRecords: [],
  ticketDetails: {},
  bookingDetails: {},
  pickupDatas: {},
  myPickupData: [],
  pickupDetailData: null,
  realTimeOrderStatus: null,
}

export type Builder = ActionReducerMapBuilder<DiningState>

export const done = { isLoading: false, error: null }

export const initially = (fields: readonly (keyof DiningState)[]): Partial<DiningState> =>
  Object.fromEntries(fields.map(field => [field, initialState[field]]))
