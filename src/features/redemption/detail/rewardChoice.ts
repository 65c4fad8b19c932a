import { ALL_MALL } from '@/core/values/mallIds'
import type { EventSession } from '@/features/events/eventHelpers'
import { checkIsEGiftCert } from '@/features/rewards/pointCashRewardUtil/rewardKinds'
import {
  getOnlyMallId,
  getPointCashRewardUtilMallPickerDisplayMallIdList,
} from '@/features/rewards/pointCashRewardUtil/rewardMalls'
import {
  FIRST_TIER,
  getSortedPointCashRewardRedeemBonusPointsWithCashByTier as sortByTier,
} from '@/features/rewards/pointCashRewardUtil/rewardPrices'
import type { PointCashRewardRecord } from '@/features/rewards/pointCashRewardUtil/rewardRecord'
import {
  checkIsPointCashRewardInSelectedMallOutOfStock as isOutOfStock,
  getPointCashRewardCurrentStockByMallId,
} from '@/features/rewards/pointCashRewardUtil/rewardStock'

export const INIT_QUANTITY = 1
export const MAX_QUANTITY = 99

/** The mall of a reward that leaves no choice; an e-gift certificate has the one that stands for all. */
export const getOwnMallId = (reward: PointCashRewardRecord): number | null =>
  getOnlyMallId(reward) ?? (checkIsEGiftCert(reward) ? reward.mallId : null)

/**
 * The mall whose stock counts; 1 while none is chosen. The app's own mall is where the choice begins,
 * and has no say where there is nothing to choose. A mall that the picker doesn't offer can only show
 * that it has none left.
 */
export function getSelectedMallId(reward: PointCashRewardRecord, chosenMallId: number): number {
  if (getOwnMallId(reward) !== null) return ALL_MALL
  const isOffered = getPointCashRewardUtilMallPickerDisplayMallIdList(reward).includes(chosenMallId)
  return isOffered || isOutOfStock(reward, chosenMallId) ? chosenMallId : ALL_MALL
}

/** Where it is collected or used; null where the member has still to say it. */
export const getRedeemMallId = (reward: PointCashRewardRecord, selectedMallId: number) =>
  selectedMallId === ALL_MALL ? getOwnMallId(reward) : selectedMallId

/** The way to pay that is chosen, or else the first, also for those who have too few points for it. */
export function getSelectedTier(
  { redeemBonusPointsWithCash }: PointCashRewardRecord,
  chosenTier?: string,
): string {
  const tiers = sortByTier(redeemBonusPointsWithCash ?? []).map(({ tier }) => tier)
  const wanted = [chosenTier, FIRST_TIER].find(tier => tier && tiers.includes(tier))
  return wanted ?? tiers[0] ?? FIRST_TIER
}

/** How many pieces a member can have at once. */
export const getMostPieces = (reward: PointCashRewardRecord, mallId: number): number =>
  reward.unlimitedInventory
    ? MAX_QUANTITY
    : Math.min(getPointCashRewardCurrentStockByMallId(reward, mallId), MAX_QUANTITY)

/** How many persons can enrol together. */
export const getMostPersons = (
  { maxQtyTicket }: PointCashRewardRecord,
  { remainQuota }: EventSession,
): number => Math.min(remainQuota, maxQtyTicket || Infinity)
