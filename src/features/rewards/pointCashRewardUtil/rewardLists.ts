import type { PointCashRewardRecord } from './rewardRecord'
import { rule } from './rule'

type Rewards = readonly PointCashRewardRecord[]

/** The lists of a reply: all rewards in one, or each kind in its own. */
export type RewardLists = {
  rewardList?: Rewards | null
  giftList?: Rewards | null
  couponList?: Rewards | null
  eventList?: Rewards | null
  /** For selected members, who have to say who they are. */
  selectedMemberRewardList?: Rewards | null
  /** The hotel's. */
  harluneRewardList?: Rewards | null
  eGiftCertList?: Rewards | null
}

export const groupPointCashRewardResponseIntoSingleList = rule(
  [],
  ({ rewardList, giftList, couponList, eventList }: RewardLists): Rewards =>
    rewardList ?? [giftList, couponList, eventList].flatMap(list => list ?? []),
)

const listOf = (name: keyof RewardLists) =>
  rule([], (lists: RewardLists): Rewards => lists[name] ?? [])

export const getSelectedMemberRewardListFromResponse = listOf('selectedMemberRewardList')
export const getHarluneRewardListFromResponse = listOf('harluneRewardList')
export const getEGiftCertList = listOf('eGiftCertList')
