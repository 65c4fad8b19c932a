import { ALL_MALL, MASTER_LEVEL_MALL_ID } from '@/core/values/mallIds'
import { mallDBHelper } from '@/features/malls/records/mallDBHelper'
import type { Offered } from './rewardRecord'
import { rule } from './rule'

const isInSeveralMalls = ({ mallId }: Offered) => mallId === MASTER_LEVEL_MALL_ID

/** The existing lists of malls, which may be empty. */
const listsOf = ({ reserveInMall, enableInMall }: Offered) =>
  [reserveInMall?.mallId, enableInMall?.mallId].filter(mallIds => mallIds != null)

export const checkIsPointCashRewardAvailableOnSignalMall = rule(
  'checkIsPointCashRewardAvailableOnSignalMall',
  null,
  (reward: Offered) =>
    !isInSeveralMalls(reward) || listsOf(reward).some(mallIds => mallIds.length === 1),
)

/** The mall of a reward that is only valid there. */
export const getOnlyMallId = rule('getOnlyMallId', null, (reward: Offered) =>
  isInSeveralMalls(reward)
    ? (listsOf(reward).find(mallIds => mallIds.length === 1)?.[0] ?? null)
    : reward.mallId,
)

export const checkIsPointCashRewardAvailableOnAllMall = rule(
  'checkIsPointCashRewardAvailableOnAllMall',
  null,
  (reward: Offered) =>
    isInSeveralMalls(reward) && listsOf(reward).some(mallIds => mallIds.length === 0),
)

export const isOfferedInMall = (reward: Offered, mallId: number): boolean =>
  (reward.mallId === mallId && !isInSeveralMalls(reward)) ||
  listsOf(reward).some(mallIds => mallIds.includes(mallId)) ||
  checkIsPointCashRewardAvailableOnAllMall(reward) === true

/** The malls that are stored with the reward's bookmark. */
export const getPointCashRewardAvailableMallList = rule(
  'getPointCashRewardAvailableMallList',
  [],
  (reward: Offered): readonly number[] =>
    isInSeveralMalls(reward) ? [...(listsOf(reward)[0] ?? [])] : [reward.mallId],
)

export const getEnableInMallOrReserveInMallMallIdList = rule(
  'getEnableInMallOrReserveInMallMallIdList',
  [],
  ({ enableInMall, reserveInMall }: Offered): readonly number[] =>
    (enableInMall ?? reserveInMall)?.mallId ?? [],
)

/** The malls for the reward's mall picker: "all malls" first, then the single ones. */
export const getPointCashRewardUtilMallPickerDisplayMallIdList = rule(
  'getPointCashRewardUtilMallPickerDisplayMallIdList',
  [],
  (reward: Offered): readonly number[] => {
    const mallIds = checkIsPointCashRewardAvailableOnAllMall(reward)
      ? mallDBHelper.getParticipatedMallIdList()
      : listsOf(reward)[0]
    return mallIds ? [ALL_MALL, ...mallIds] : []
  },
)
