import { NotificationService } from '@/core/push/notificationService'
import { logFailure } from '@/core/reports/reportFailure'
import { networkDialog } from '@/core/requests/networkAlerts'
import { urls } from '@/core/requests/urls'
import { requestWorker } from '@/core/requestWorker'
import { answered } from '@/core/runWorkers'
import { type Dispatching, worker } from '@/core/workers'
import { actionCreators as inboxActions, generalRegistration } from '@/features/inbox/inboxActions'
import { changedSettings } from '@/features/settings/settingsActions'
import {
  isBookingRefused,
  isCancelRefused,
  isPickupRefused,
  isTicketRefused,
} from '../partner/refusals'
import { clearRewardRefreshTimes } from '../records/rewardTimes'
import {
  bookingCancel,
  bookingCheck,
  bookingDetail,
  bookingReminders,
  bookingSubmission,
  bookingTimes,
  liveBooking,
  submitBookingWithReminders,
} from './bookingActions'
import {
  bookmarkedShops,
  bookmarkToggle,
  diningDirectory,
  diningFilter,
  nearbyLists,
  restaurantList,
  shoppingDirectory,
  shoppingFilter,
  shopRewards,
} from './listActions'
import {
  queueDetail,
  queueReminders,
  submitTicketWithReminders,
  ticketCheck,
  ticketSubmission,
} from './queueActions'
import {
  myRecords,
  pickupList,
  pickupOrder,
  pickupOrders,
  pickupOrderStatus,
  removeOldRecords,
} from './recordActions'

// Loaded when first needed, to keep the start small.
const lists = () => import('../requests/listRequests')
const restaurants = () => import('../requests/restaurantRequests')
const queues = () => import('../requests/queueRequests')
const bookings = () => import('../requests/bookingRequests')
const records = () => import('../requests/recordRequests')
/** Comes with every page that has shops, so even the first tap on a bookmark needs no connection. */
const shops = async () => (await import('@/features/malls/records/shopStore')).shopStore

const listWorkers = [
  requestWorker(
    'question',
    restaurantList,
    async ({ payload: { selectedMall, diningType } }, { show }) =>
      (await lists()).listRestaurants(selectedMall, diningType, found =>
        show(restaurantList.loaded(found)),
      ),
  ),
  requestWorker('question', diningDirectory, async ({ payload }, { show }) =>
    (await lists()).listDiningDirectory(payload.selectedMall, found =>
      show(diningDirectory.loaded(found)),
    ),
  ),
  requestWorker('question', shoppingDirectory, async ({ payload }, { show }) =>
    (await lists()).listShoppingDirectory(payload.selectedMall, found =>
      show(shoppingDirectory.loaded(found)),
    ),
  ),
  requestWorker('question', diningFilter, async ({ payload }) => ({
    directory: (await lists()).filterDining(payload),
  })),
  requestWorker('question', shoppingFilter, async ({ payload }) => ({
    shoppingData: (await lists()).filterShopping(payload),
  })),
  requestWorker('question', bookmarkedShops, async () => (await shops()).getFavoriteShops()),
  worker(bookmarkToggle.request, async ({ payload: { shop } }, { dispatch }) => {
    try {
      const { updateBookMark } = await shops()
      updateBookMark(shop.id)
    } catch (error) {
      logFailure('A bookmark was not changed')(error)
      return dispatch(bookmarkToggle.failed(shop))
    }
    return dispatch(bookmarkToggle.loaded(shop))
  }),
  // Updates the rewards on the phone, and returns all that are there afterwards.
  requestWorker('order', shopRewards, async ({ payload }) =>
    (await lists()).listShopRewards(payload.selectedMalls),
  ),
  // The phone stores the names of rewards in one language only.
  worker(changedSettings.request, ({ payload }, { dispatch, getState }) => {
    if (!payload.language) return
    clearRewardRefreshTimes()
    const shown = Object.keys(getState().dining.shoppingRewardData).map(Number)
    if (shown.length > 0) dispatch(shopRewards.request(shown))
  }),
  requestWorker(
    'question',
    nearbyLists,
    async ({ payload: { threeNearestMalls, diningType } }, { show }) =>
      (await lists()).listNearby(threeNearestMalls, diningType, found =>
        show(nearbyLists.loaded(found)),
      ),
  ),
]

type Switching = ReturnType<
  typeof queueReminders.request | typeof bookingReminders.request
>['payload']

/** Reminders are sent like general messages, for which the device has to be registered. */
async function switchOn({ language, platform }: Switching, { dispatch }: Dispatching) {
  const answer = await answered(
    dispatch(inboxActions.registerForGeneralPushNotification(true, language, platform)),
  )
  if (generalRegistration.loaded.match(answer)) {
    dispatch(changedSettings.request({ isAllowNotification: true }))
  } else {
    networkDialog(undefined, urls.pushBaseUrl)
  }
}

/** The device stays registered if only the reminders are switched off. */
const off = { isAllowNotification: false }

/** Both forms follow the registration, whichever of them has requested it. */
const reminderWorkers = [
  worker(queueReminders.request, ({ payload }, api) =>
    payload.isAllowNotification ? switchOn(payload, api) : api.dispatch(queueReminders.loaded(off)),
  ),
  worker(bookingReminders.request, ({ payload }, api) =>
    payload.isAllowNotification
      ? switchOn(payload, api)
      : api.dispatch(bookingReminders.loaded(off)),
  ),
  worker(generalRegistration.loaded, async ({ payload }, { dispatch }) => {
    // Each start registers the device, even if the phone refuses messages.
    const isAllowNotification =
      payload.notificationEnabled && (await NotificationService.hasPermission())
    const state = { isAllowNotification }
    dispatch(bookingReminders.loaded(state))
    dispatch(queueReminders.loaded(state))
  }),
  worker(generalRegistration.failed, (_action, { dispatch }) => {
    dispatch(bookingReminders.failed())
    dispatch(queueReminders.failed())
  }),
]

type TicketSubmission = ReturnType<typeof ticketSubmission.request>
type BookingSubmission = ReturnType<typeof bookingSubmission.request>

const submitTicket = async ({ payload }: Pick<TicketSubmission, 'payload'>) =>
  (await queues()).submitTicket(payload)
const submitBooking = async ({ payload }: Pick<BookingSubmission, 'payload'>) =>
  (await bookings()).submitBooking(payload.params)

const queueWorkers = [
  requestWorker('question', queueDetail, async ({ payload }) =>
    (await restaurants()).fetchRestaurantDetail(payload, 'DINING_TICKET_NOW_SCREEN'),
  ),
  requestWorker('question', ticketCheck, async ({ payload }) =>
    (await queues()).checkTicket(payload.mallId, payload.restaurantId),
  ),
  requestWorker('order', ticketSubmission, submitTicket, { isRefused: isTicketRefused }),
  requestWorker(
    'order',
    { ...ticketSubmission, request: submitTicketWithReminders },
    (action, { dispatch }) => {
      const { language, platform } = action.payload
      dispatch(queueReminders.request(true, language, platform))
      return submitTicket(action)
    },
    { isRefused: isTicketRefused },
  ),
]

const bookingWorkers = [
  requestWorker('question', bookingDetail, async ({ payload }) =>
    (await restaurants()).fetchRestaurantDetail(payload, 'DINING_BOOK_TABLE_SCREEN'),
  ),
  requestWorker('question', bookingTimes, async ({ payload }) =>
    (await bookings()).fetchBookingTimes(payload),
  ),
  requestWorker('question', bookingCheck, async ({ payload }) =>
    (await bookings()).checkBooking(payload),
  ),
  requestWorker('order', bookingSubmission, submitBooking, { isRefused: isBookingRefused }),
  requestWorker(
    'order',
    { ...bookingSubmission, request: submitBookingWithReminders },
    (action, { dispatch }) => {
      const { language, platform } = action.payload
      dispatch(bookingReminders.request(true, language, platform))
      return submitBooking(action)
    },
    { isRefused: isBookingRefused },
  ),
  requestWorker(
    'order',
    bookingCancel,
    async ({ payload }) => (await bookings()).cancelBooking(payload),
    {
      isRefused: isCancelRefused,
      read: (cancelBookingResponse, { payload: { mallId, revId } }) => ({
        mallId,
        revId,
        cancelBookingResponse,
      }),
    },
  ),
]

const recordWorkers = [
  requestWorker('question', myRecords, async (_request, { show, getState }) =>
    (await records()).loadMyRecords(
      () => getState().dining,
      known => show(myRecords.loaded(known)),
    ),
  ),
  requestWorker('question', liveBooking, async ({ payload }) =>
    (await records()).loadLiveBooking(payload.booking),
  ),
  worker(removeOldRecords, async () => (await records()).removeOldRecords()),
  worker(pickupList.request, async ({ payload: { selectedMall: mallId } }, { dispatch }) => {
    try {
      const pickupData = await (await records()).loadPickupList(mallId)
      return dispatch(pickupList.loaded({ pickupData }))
    } catch (error) {
      return dispatch(pickupList.failed({ mallId, error }))
    }
  }),
  requestWorker(
    'question',
    pickupOrders,
    async ({ payload: { lang, token } }) => (await records()).getPickupRecordsData(lang, token),
    { isRefused: isPickupRefused, read: ({ content }) => ({ myPickupData: content ?? [] }) },
  ),
  requestWorker(
    'question',
    pickupOrder,
    async ({ payload: { lang, token, orderNo } }) =>
      (await records()).getPickupDetailData(lang, token, orderNo),
    { isRefused: isPickupRefused, read: ({ content }) => ({ pickupDetailData: content ?? null }) },
  ),
  worker(pickupOrderStatus.request, async ({ payload }, { dispatch }) => {
    const { token, mallId, lang } = payload
    const realTimeOrderStatus = await (await records()).loadOrderStatus(token, mallId, lang)
    return dispatch(pickupOrderStatus.loaded({ realTimeOrderStatus }))
  }),
]

export const diningWorkers = [
  ...listWorkers,
  ...reminderWorkers,
  ...queueWorkers,
  ...bookingWorkers,
  ...recordWorkers,
]
