import { i18n } from '@/core/language/i18n'
import { getFirstMessage } from '@/core/requests/refusalText'
import { type RequestFamily, requestWorker } from '@/core/requestWorker'
import { worker, type WorkerApi } from '@/core/workers'
import { premiumEventBookmark } from '@/features/events/eventActions'
import { bookmarkedPointCashRewardDBHelper } from './bookmarkedPointCashRewardDBHelper'
import { rewardBookmarkDBHelper } from './rewardBookmarkDBHelper'
import {
  bookmarkedRewardList,
  featureCategories,
  featureRewardList,
  giftReservation,
  NO_ANSWER,
  rewardBookmark,
  rewardList,
  type RewardPage,
  rewardsActions,
} from './rewardsActions'

const loadService = async () => (await import('./rewardsService')).rewardsService
/** Loaded with the first list, to keep the app's start small. */
const loadLists = () => import('./loadRewardLists')

type ListRequest = ReturnType<typeof rewardList.request | typeof featureRewardList.request>

/** Identifies a list: its pages have the same name, but other malls, filters or languages have another. */
function nameList({ payload: { mallIds, params } }: ListRequest) {
  const { startNum: _start, endNum: _end, ...others } = params
  return JSON.stringify([i18n.locale, mallIds, others])
}

/** Loads a part of a list. The answer is dropped if another list was requested meanwhile. */
function listWorker<Request extends ListRequest>({
  request,
  loaded,
  failed,
}: RequestFamily<Request, RewardPage>) {
  let latest: string
  return worker(request, async (action, { dispatch }) => {
    const { mallIds, params } = action.payload
    const list = (latest = nameList(action))
    const answer = await loadLists()
      .then(({ loadRewardPage }) => loadRewardPage(mallIds, params))
      .then(loaded)
      .catch(failed)
    return latest === list ? dispatch(answer) : undefined
  })
}

async function reserveGift(
  { payload: { body, loginToken } }: ReturnType<typeof giftReservation.request>,
  { dispatch }: WorkerApi,
) {
  const service = await loadService()
  const reply = await service.reserveGift(body, loginToken).catch(() => null)
  if (reply?.status !== 'S000') {
    const message = getFirstMessage(reply ?? {}) || i18n.t('txt_reward_api_exception')
    return dispatch(giftReservation.failed({ status: reply?.status ?? NO_ANSWER, message }))
  }
  return dispatch(giftReservation.loaded(reply))
}

export const rewardsWorkers = [
  listWorker(rewardList),
  listWorker(featureRewardList),
  requestWorker(
    'question',
    featureCategories,
    async () => (await loadService()).rewardCategories(),
    { read: ({ featureCategoryList }) => featureCategoryList },
  ),
  worker(giftReservation.request, reserveGift),
  requestWorker(
    'order',
    rewardBookmark,
    // Synchronous, because the caller may read the bookmark immediately.
    ({ payload: reward }) => {
      rewardBookmarkDBHelper.toggleBookmark(reward)
      return reward
    },
  ),
  // The catalogue also contains the programme's events, with bookmarks of its own.
  worker(premiumEventBookmark.loaded, ({ payload: event }, { dispatch }) => {
    const bookmarks = bookmarkedPointCashRewardDBHelper.getBookmarkedPointCashRewardIdList()
    const isBookmarked = bookmarks.some(({ objectId }) => objectId === String(event.eventId))
    if (isBookmarked !== event.isbookmark) dispatch(rewardsActions.toggleBookmark(event))
  }),
]

export const bookmarkedRewardsWorkers = [
  requestWorker('question', bookmarkedRewardList, async ({ payload: mallId }) =>
    (await loadLists()).loadBookmarkedRewards(mallId),
  ),
]
