import type { RedemptionHistoryLists, RedemptionHistoryRecord } from './redemptionHistoryRecord'

/** For tests: a gift to be collected, as the member service lists it. */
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

/** For tests: the member service's reply with these lists. */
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
