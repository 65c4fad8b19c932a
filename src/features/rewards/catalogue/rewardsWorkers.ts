import { i18n } from '@/core/language/i18n'
import { getFirstMessage } from '@/core/requests/refusalText'
import { requestWorker } from '@/core/requestWorker'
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
  rewardsActions,
} from './rewardsActions'

const loadService = async () => (await import('./rewardsService')).rewardsService
/** Loaded with the first list, to keep the app's start small. */
const loadLists = () => import('./loadRewardLists')

const loadPage = async ({ payload }: Pick<ReturnType<typeof rewardList.request>, 'payload'>) =>
  (await loadLists()).loadRewardPage(payload.mallIds, payload.params)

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
  requestWorker('question', rewardList, loadPage),
  requestWorker('question', featureRewardList, loadPage),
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
