import { trackClick, trackPageView } from '@/core/reports/tracking'
import { store } from '@/core/state'
import { getPointCashRewardTypeByPointCashRewardIdForLog } from '@/features/rewards/pointCashRewardUtil/rewardKinds'
import type { RedemptionHistoryRecord } from './redemptionHistoryRecord'

/** The report contains the selected mall, not that of the reward. */
const describe = ({ rewardId, itemName }: RedemptionHistoryRecord) => ({
  mallId: store.getState().details.selectedMall,
  'rewards.rewardType': getPointCashRewardTypeByPointCashRewardIdForLog(rewardId),
  'rewards.rewardID': rewardId,
  'rewards.rewardName': itemName || '',
})

export const reportRedemptionView = (name: string, record: RedemptionHistoryRecord) =>
  trackPageView(name, describe(record))

export const reportRedemptionClick = (name: string, record: RedemptionHistoryRecord) =>
  trackClick(name, describe(record))
