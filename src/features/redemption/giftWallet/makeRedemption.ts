import type { RedemptionHistoryLists, RedemptionHistoryRecord } from './redemptionHistoryRecord'

/** For tests: a gift that waits to be collected, as the member service tells of it. */
export const makeRedemption = (
  changes: Partial<RedemptionHistoryRecord> = {},
): RedemptionHistoryRecord => ({
  rewardRedemptionTransactionId: '720031',
  rewardId: 'GG1001',
  rewardType: 'G',
  status: 'P',
  itemName: 'Seasonal Bouquet',
  itemImage: '',
  itemTnc: '',
  mallId: 5,
  redeemedBonusPoints: 1200,
  redeemedAmount: 0,
  ...changes,
})

/** For tests: what the member service answers to who asks for them. */
export const answerRedemptions = (lists: Partial<RedemptionHistoryLists> = {}) => ({
  status: 'S000',
  message: '',
  content: {
    giftRedemptionTransactionList: [],
    couponRedemptionTransactionList: [],
    eGiftCertificateRedemptionTransactionList: [],
    usedOrExpiredRedemptionTransactionList: [],
    ...lists,
  },
})
