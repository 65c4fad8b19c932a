import { list, optional, shape, type ValueOf } from '@/core/requests/readers'
import { type PointCashRewardRecord, rewardRecord } from './rewardRecord'
import { rule } from './rule'

type Rewards = readonly PointCashRewardRecord[]

const rewards = optional(list(rewardRecord))

/** The lists in a reply: all rewards in a single one, or one for each type. */
export const rewardLists = shape({
  rewardList: rewards,
  giftList: rewards,
  couponList: rewards,
  eventList: rewards,
  /** Only returned if the member is named in the request. */
  selectedMemberRewardList: rewards,
  /** The rewards of the hotel. */
  harluneRewardList: rewards,
  eGiftCertList: rewards,
})
export type RewardLists = ValueOf<typeof rewardLists>

export const groupPointCashRewardResponseIntoSingleList = rule(
  'groupPointCashRewardResponseIntoSingleList',
  [],
  ({ rewardList, giftList, couponList, eventList }: RewardLists): Rewards =>
    rewardList ?? [giftList, couponList, eventList].flatMap(list => list ?? []),
)

const listOf = (name: keyof RewardLists) =>
  rule(name, [], (lists: RewardLists): Rewards => lists[name] ?? [])

export const getSelectedMemberRewardListFromResponse = listOf('selectedMemberRewardList')
export const getHarluneRewardListFromResponse = listOf('harluneRewardList')
export const getEGiftCertList = listOf('eGiftCertList')
