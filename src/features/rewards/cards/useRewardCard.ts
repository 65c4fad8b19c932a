import { useRecords } from '@/core/database/useRecords'
import { i18n } from '@/core/language/i18n'
import { NavigationService } from '@/core/navigation'
import type { PictureInputs } from '@/ui/cards/CardPicture'
import { PointCashRewardService } from '../catalogue/pointCashRewardService'
import { checkIsEventQuotaFull } from '../pointCashRewardUtil/eventSessions'
import { checkIsPointCashReward, getPointCashRewardId } from '../pointCashRewardUtil/rewardKinds'
import { getPointCashRewardAvailableMallList } from '../pointCashRewardUtil/rewardMalls'
import type { PointCashRewardRecord } from '../pointCashRewardUtil/rewardRecord'
import {
  getPointCashRewardTotalCurrentStock,
  getStockNote,
} from '../pointCashRewardUtil/rewardStock'
import { getPointCashRewardNameByLang } from '../pointCashRewardUtil/rewardTexts'
import { EVENT_REWARD, type RewardType } from '../pointCashRewardUtil/rewardTypes'
import { reportBrandReward } from './rewardReports'

export type RewardCardProps = {
  item: PointCashRewardRecord
  toggleBookmark: (
    rewardId: string | number,
    availableMallIds: readonly number[],
    reward: PointCashRewardRecord,
  ) => void
  /** Called first at every tap. */
  handleListItemOnClick?: () => void
  /** Replaces the action of the back button on the reward's page. */
  handlePointCashRewardDetailLeftButtonOnPress?: () => void
  /** Set on the page of a brand, which has reports of its own. */
  fromBrandDetails?: boolean
}

/** The label over the picture: why the reward is not available, or soon may not be. */
function getTag(
  reward: PointCashRewardRecord,
  rewardType: RewardType,
): Pick<PictureInputs, 'tag' | 'tagColor'> {
  if (rewardType === EVENT_REWARD) {
    if (!checkIsEventQuotaFull(reward)) return {}
    return { tag: i18n.t('txt_event_quota_full'), tagColor: 'red' }
  }
  if (reward.unlimitedInventory) return {}
  const stock = getPointCashRewardTotalCurrentStock(reward)
  return { tag: getStockNote(stock), tagColor: stock > 0 ? 'gold' : 'ink' }
}

export function useRewardCard(
  {
    item: reward,
    toggleBookmark,
    handleListItemOnClick,
    handlePointCashRewardDetailLeftButtonOnPress,
    fromBrandDetails = false,
  }: RewardCardProps,
  rewardType: RewardType,
) {
  const id = getPointCashRewardId(reward)
  const isBookmarked = useRecords(() => PointCashRewardService.checkPointCashRewardIsBookmarked(id))
  const title = getPointCashRewardNameByLang(reward)
  const isEvent = rewardType === EVENT_REWARD
  function open() {
    handleListItemOnClick?.()
    // Only what costs points is counted, not flash deals.
    if (fromBrandDetails && !isEvent && checkIsPointCashReward(reward)) reportBrandReward(reward)
    NavigationService.open('PointCashRewardDetail', {
      pointCashReward: reward,
      rewardType,
      listed: { picture: reward.image, name: title, hasBrand: Boolean(reward.brandId) },
      handlePointCashRewardDetailLeftButtonOnPress,
    })
  }

  return {
    picture: reward.image,
    ...getTag(reward, rewardType),
    isBookmarked,
    onBookmark: () => toggleBookmark(id, getPointCashRewardAvailableMallList(reward), reward),
    title,
    onPress: open,
  }
}
