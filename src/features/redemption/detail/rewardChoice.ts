import { ALL_MALL } from '@/core/values/mallIds'
import type { EventSession } from '@/features/events/eventHelpers'
import type { EnrollInfo, RedeemInfo } from '@/features/payment/redeemForm'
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

/**
 * What the member has chosen. The page keeps it in its parameters, and shows what is still possible of it
 * whenever the reward is loaded again.
 */
export type Choice = Partial<
  Omit<RedeemInfo, 'rewardType' | 'pointCashReward'> & Pick<EnrollInfo, 'selectedEventSessionId'>
>

/** Too many pieces or persons become one again. */
export const limitQuantity = (quantity = INIT_QUANTITY, most: number): number =>
  quantity > most ? INIT_QUANTITY : quantity

/** The mall of a reward without a choice; for an e-gift certificate, the id of all malls. */
export const getOwnMallId = (reward: PointCashRewardRecord): number | null =>
  getOnlyMallId(reward) ?? (checkIsEGiftCert(reward) ? reward.mallId : null)

/**
 * The mall whose stock counts; 1 if none is selected. The app's selected mall counts even if the picker does
 * not offer it: the reward is then shown as sold out. Without a choice of malls it is ignored.
 */
export function getSelectedMallId(reward: PointCashRewardRecord, chosenMallId: number): number {
  if (getOwnMallId(reward) !== null) return ALL_MALL
  const isOffered = getPointCashRewardUtilMallPickerDisplayMallIdList(reward).includes(chosenMallId)
  return isOffered || isOutOfStock(reward, chosenMallId) ? chosenMallId : ALL_MALL
}

/** The mall where it is collected or used; null if the member still has to choose it. */
export const getRedeemMallId = (reward: PointCashRewardRecord, selectedMallId: number) =>
  selectedMallId === ALL_MALL ? getOwnMallId(reward) : selectedMallId

/** The selected price, or otherwise the first, even if the member has too few points for it. */
export function getSelectedTier(
  { redeemBonusPointsWithCash }: PointCashRewardRecord,
  chosenTier?: string,
): string {
  const tiers = sortByTier(redeemBonusPointsWithCash ?? []).map(({ tier }) => tier)
  const wanted = [chosenTier, FIRST_TIER].find(tier => tier && tiers.includes(tier))
  return wanted ?? tiers[0] ?? FIRST_TIER
}

export const getMostPieces = (reward: PointCashRewardRecord, mallId: number): number =>
  reward.unlimitedInventory
    ? MAX_QUANTITY
    : Math.min(getPointCashRewardCurrentStockByMallId(reward, mallId), MAX_QUANTITY)

export const getMostPersons = (
  { maxQtyTicket }: PointCashRewardRecord,
  { remainQuota }: EventSession,
): number => Math.min(remainQuota, maxQtyTicket || Infinity)
