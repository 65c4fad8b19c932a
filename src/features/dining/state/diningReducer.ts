import {
  type ActionReducerMapBuilder,
  createReducer,
  type PayloadAction,
  type Reducer,
  type UnknownAction,
} from '@reduxjs/toolkit'
import type { Shop } from '@/core/database/records'
import { clearLoginData, isLate } from '@/core/session/memberSlice'
import type { Creator } from '@/core/workers'
import { type FilterGroup, updateFilterGroups } from '@/ui/sortAndFilter/filterGroups'
import { DINING_DIRECTORY, DIRECTORY_SHOPPING } from '../diningTypes'
import { BookingStatus } from '../texts/bookingStatus'
import * as booking from './bookingActions'
import { type DiningState, initialState, type NearbyEntry } from './diningState'
import * as list from './listActions'
import { reduceListLoads } from './listLoads'
import * as queue from './queueActions'
import * as record from './recordActions'

type Field = keyof DiningState
type Builder = ActionReducerMapBuilder<DiningState>
type Family<Payload> = {
  request: { type: string }
  loaded: Creator<UnknownAction & { payload: Payload }>
  failed: Creator<UnknownAction & { payload: unknown }>
}

const done = { isLoading: false, error: null }

const initially = (fields: readonly Field[]): Partial<DiningState> =>
  Object.fromEntries(fields.map(field => [field, initialState[field]]))

/**
 * The cases of a request that empties these fields, as its failure does. The last error goes with it,
 * unless a list or form asks again and again: the same failure is then no new one.
 */
function addRequest<Payload>(
  builder: Builder,
  { request, loaded, failed }: Family<Payload>,
  fields: readonly Field[],
  read: (payload: Payload) => Partial<DiningState>,
  { keepsError = false } = {},
) {
  const emptied = initially(fields)
  const start = { ...emptied, ...(!keepsError && { error: null }), isLoading: true }
  builder
    .addCase(request.type, state => ({ ...state, ...start }))
    .addCase(loaded.type, (state, { payload }: PayloadAction<Payload>) => ({
      ...state,
      ...read(payload),
      ...done,
    }))
    .addCase(failed.type, (state, { payload }: PayloadAction<unknown>) => ({
      ...state,
      ...emptied,
      isLoading: false,
      error: payload,
    }))
}

/** The payload names the fields that it fills. */
const asItIs = <Payload extends Partial<DiningState>>(payload: Payload): Partial<DiningState> =>
  payload

const withGroups = (filter: DiningState['directoryFilter'], filterGroups: FilterGroup[]) => ({
  ...filter,
  filterGroups,
})

const narrowFilter = (
  filter: DiningState['directoryFilter'],
  { sortIndex, filterGroups }: list.DirectoryFilter,
) => ({ sortIndex, filterGroups: updateFilterGroups(filter.filterGroups, filterGroups) })

/** Shares found shops out among the nearby malls. */
const fillNearby = (nearbyData: readonly NearbyEntry[], shops: readonly Shop[]) =>
  nearbyData.map(({ nearbyMallInfo }) => ({
    nearbyMallInfo,
    items: shops.filter(({ mall_id }) => mall_id === nearbyMallInfo.mallId),
  }))

/** Rows of the restaurant partner carry its id in place of the shop's. */
type Row = Pick<Shop, 'id' | 'isbookmark'> & { rId?: number }

const turnBookmark =
  ({ id, vittly }: Shop) =>
  <Entry extends Row>(entries: readonly Entry[]): Entry[] =>
    entries.map(entry =>
      entry.id === id || (vittly && entry.rId === vittly)
        ? { ...entry, isbookmark: !entry.isbookmark }
        : entry,
    )

function addLists(builder: Builder) {
  addRequest(builder, list.restaurantList, ['diningData', 'hasVittlyUrl'], asItIs, {
    keepsError: true,
  })
  addRequest(builder, list.bookmarkedShops, ['bookmarkedShops'], bookmarkedShops => ({
    bookmarkedShops,
  }))
  addRequest(builder, list.shopRewards, [], asItIs)
  builder
    .addCase(list.searchDining, (state, { payload }) => ({ ...state, ...payload }))
    .addCase(list.resetDiningSearch, state => ({ ...state, searchKeyword: '' }))
    .addCase(list.bookmarkToggle.loaded, (state, { payload: shop }) => {
      const turn = turnBookmark(shop)
      return {
        ...state,
        shoppingData: turn(state.shoppingData),
        directory: turn(state.directory),
        diningData: turn(state.diningData),
        // A new list even where it is empty: the strip of new shops reads its bookmarks again with it.
        nearbyData: state.nearbyData.map(entry => ({ ...entry, items: turn(entry.items) })),
        bookmarkedShops: state.bookmarkedShops.filter(({ id }) => id !== shop.id),
      }
    })
}

function addDirectories(builder: Builder) {
  const failed = (state: DiningState, { payload }: { payload: unknown }) => ({
    ...state,
    error: payload,
  })
  builder
    .addCase(list.diningDirectory.request, state => ({
      ...state,
      ...initially(['directory', 'directoryFilter']),
      isLoading: true,
      error: null,
    }))
    .addCase(list.diningDirectory.loaded, (state, { payload: { directory, filterGroups } }) => ({
      ...state,
      ...done,
      directory,
      directoryFilter: withGroups(state.directoryFilter, filterGroups),
    }))
    .addCase(list.diningDirectory.failed, (state, { payload }) => ({
      ...state,
      isLoading: false,
      directory: [],
      error: payload,
    }))
    .addCase(list.shoppingDirectory.request, state => ({
      ...state,
      ...initially(['shoppingData', 'shoppingDataFilter']),
      isLoading: true,
      error: null,
    }))
    .addCase(list.shoppingDirectory.loaded, (state, { payload: { shoppingData, ...rest } }) => ({
      ...state,
      ...done,
      shoppingData,
      shoppingDataFilter: withGroups(state.shoppingDataFilter, rest.filterGroups),
    }))
    .addCase(list.shoppingDirectory.failed, (state, { payload }) => ({
      ...state,
      isLoading: false,
      shoppingData: [],
      error: payload,
    }))
    .addCase(list.diningFilter.request, (state, { payload }) => ({
      ...state,
      directoryFilter: narrowFilter(state.directoryFilter, payload),
      searchKeyword: payload.searchKeyword,
    }))
    .addCase(list.diningFilter.loaded, (state, { payload: { directory } }) => ({
      ...state,
      directory,
      nearbyData: fillNearby(state.nearbyData, directory),
    }))
    .addCase(list.diningFilter.failed, failed)
    .addCase(list.shoppingFilter.request, (state, { payload }) => ({
      ...state,
      shoppingDataFilter: narrowFilter(state.shoppingDataFilter, payload),
      searchKeyword: payload.searchKeyword,
    }))
    .addCase(list.shoppingFilter.loaded, (state, { payload: { shoppingData } }) => ({
      ...state,
      shoppingData,
      nearbyData: fillNearby(state.nearbyData, shoppingData),
    }))
    .addCase(list.shoppingFilter.failed, failed)
}

function addNearby(builder: Builder) {
  builder
    .addCase(list.setNearestMall, (state, { payload }) => ({
      ...state,
      nearbyData: payload.map(nearbyMallInfo => ({ nearbyMallInfo, items: [] })),
    }))
    .addCase(list.nearbyLists.request, (state, { payload }) => ({
      ...state,
      isLoading: true,
      nearbyData: [],
      nearbyScreen: payload.diningType,
      error: null,
    }))
    .addCase(list.nearbyLists.loaded, (state, { payload }) => {
      const { nearbyData, diningType, filterGroups } = payload
      const { directoryFilter, shoppingDataFilter } = state
      return {
        ...state,
        ...done,
        nearbyData,
        ...(diningType === DINING_DIRECTORY && {
          directoryFilter: withGroups(directoryFilter, filterGroups),
        }),
        ...(diningType === DIRECTORY_SHOPPING && {
          shoppingDataFilter: withGroups(shoppingDataFilter, filterGroups),
        }),
      }
    })
    .addCase(list.nearbyLists.failed, (state, { payload }) => ({
      ...state,
      isLoading: false,
      nearbyData: [],
      error: payload,
    }))
}

function addQueues(builder: Builder) {
  addRequest(
    builder,
    queue.queueDetail,
    ['ticketNowDetailData'],
    ticketNowDetailData => ({ ticketNowDetailData }),
    { keepsError: true },
  )
  addRequest(builder, queue.ticketCheck, ['hasDuplicatedTicket', 'currentQueueId'], asItIs)
  addRequest(builder, queue.ticketSubmission, ['ticketSubmitResult'], ticketSubmitResult => ({
    ticketSubmitResult,
  }))
  builder.addCase(queue.clearTicketSubmission, state => ({ ...state, ticketSubmitResult: null }))
}

function addBookings(builder: Builder) {
  addRequest(
    builder,
    booking.bookingDetail,
    ['bookTableDetailData'],
    bookTableDetailData => ({ bookTableDetailData }),
    { keepsError: true },
  )
  addRequest(builder, booking.bookingCheck, ['hasDuplicatedBooking'], asItIs)
  addRequest(builder, booking.bookingTimes, ['bookingRevTime'], bookingRevTime => ({
    bookingRevTime,
  }))
  addRequest(builder, booking.bookingSubmission, ['bookingSubmitResult'], bookingSubmitResult => ({
    bookingSubmitResult,
  }))
  builder
    .addCase(booking.clearBookingSubmission, state => ({ ...state, bookingSubmitResult: null }))
    .addCase(booking.bookingCancel.request, state => ({
      ...state,
      isLoading: true,
      cancelBookingResult: null,
      error: null,
    }))
    .addCase(booking.bookingCancel.loaded, (state, { payload }) => {
      const key = `${payload.mallId}_${payload.revId}`
      const cancelled = { ...state.bookingDetails[key], status: BookingStatus.cancelled }
      return {
        ...state,
        ...done,
        cancelBookingResult: payload,
        bookingDetails: { ...state.bookingDetails, [key]: cancelled },
      }
    })
    .addCase(booking.bookingCancel.failed, (state, { payload }) => ({
      ...state,
      isLoading: false,
      cancelBookingResult: null,
      error: payload,
    }))
    .addCase(booking.clearBookingCancel, state => ({
      ...state,
      ...done,
      cancelBookingResult: null,
    }))
    .addCase(booking.liveBooking.request, state => ({
      ...state,
      isLoading: true,
      bookingDetail: null,
      error: null,
    }))
    .addCase(booking.liveBooking.loaded, (state, { payload }) => ({
      ...state,
      ...payload,
      ...done,
    }))
    .addCase(booking.liveBooking.failed, (state, { payload }) => ({
      ...state,
      isLoading: false,
      bookingDetail: null,
      error: payload.error,
    }))
}

/** Queues and bookings share the switch for their reminders. */
function addReminders(builder: Builder) {
  for (const { request, loaded, failed } of [queue.queueReminders, booking.bookingReminders]) {
    builder
      .addCase(request.type, state => ({ ...state, isLoading: true }))
      .addCase(loaded, (state, { payload }) => ({ ...state, ...payload, isLoading: false }))
      .addCase(failed.type, state => ({ ...state, isLoading: false }))
  }
  for (const set of [queue.setQueueReminders, booking.setBookingReminders]) {
    builder.addCase(set, (state, { payload }) => ({ ...state, ...payload }))
  }
}

function addRecords(builder: Builder) {
  const ofRecords = ['myRecords', 'ticketDetails', 'bookingDetails'] as const
  builder
    .addCase(record.myRecords.request, state => ({ ...state, isLoading: true }))
    .addCase(record.myRecords.loaded, (state, { payload }) => ({ ...state, ...payload, ...done }))
    .addCase(record.myRecords.failed, (state, { payload }) => ({
      ...state,
      ...initially(ofRecords),
      isLoading: false,
      error: payload,
    }))
    .addCase(record.pickupList.request, (state, { payload: { selectedMall } }) => ({
      ...state,
      pickupDatas: { ...state.pickupDatas, [selectedMall]: null },
      isLoading: true,
      error: null,
    }))
    .addCase(record.pickupList.loaded, (state, { payload: { pickupData } }) => ({
      ...state,
      ...done,
      pickupDatas: { ...state.pickupDatas, [pickupData.mallId]: pickupData.restaurants },
    }))
    .addCase(record.pickupList.failed, (state, { payload }) => ({
      ...state,
      pickupDatas: { ...state.pickupDatas, [payload.mallId]: null },
      isLoading: false,
      error: payload,
    }))
  addRequest(builder, record.pickupOrders, ['myPickupData'], asItIs)
  addRequest(builder, record.pickupOrder, ['pickupDetailData'], asItIs)
  builder
    .addCase(record.pickupOrderStatus.request, state => ({
      ...state,
      ...done,
      realTimeOrderStatus: null,
    }))
    .addCase(record.pickupOrderStatus.loaded, (state, { payload }) => ({
      ...state,
      ...payload,
      ...done,
    }))
}

const ofMember = ['myPickupData', 'pickupDetailData', 'realTimeOrderStatus'] as const
const memberAnswers = [record.pickupOrders, record.pickupOrder, record.pickupOrderStatus]

const reduce = createReducer(initialState, builder => {
  addLists(builder)
  addDirectories(builder)
  addNearby(builder)
  addQueues(builder)
  addBookings(builder)
  addReminders(builder)
  addRecords(builder)
  // Tickets and bookings belong to the phone, and stay.
  builder.addCase(clearLoginData, state => ({ ...state, ...initially(ofMember) }))
})

const reduceAll = (state: DiningState | undefined, action: UnknownAction): DiningState => {
  const next = reduce(state, action)
  const listLoads = reduceListLoads(next.listLoads, action)
  return listLoads === next.listLoads ? next : { ...next, listLoads }
}

/** What a former member's meals come to is nobody's business any more. */
const isOfFormerMember = (action: UnknownAction) =>
  isLate(action) && memberAnswers.some(({ loaded }) => loaded.match(action))

export const diningReducer: Reducer<DiningState> = (state, action) =>
  state && isOfFormerMember(action) ? { ...state, isLoading: false } : reduceAll(state, action)
