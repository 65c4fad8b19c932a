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

/** What lists hand to each of their cards. */
export type RewardCardProps = {
  item: PointCashRewardRecord
  toggleBookmark: (
    rewardId: string | number,
    availableMallIds: readonly number[],
    reward: PointCashRewardRecord,
  ) => void
  /** Called first at every tap. */
  handleListItemOnClick?: () => void
  /** What the back button of the reward's page does in place of its usual way. */
  handlePointCashRewardDetailLeftButtonOnPress?: () => void
  /** On the page of a brand, which reports what is opened there. */
  fromBrandDetails?: boolean
}

/** Says over the picture what keeps a member from having the reward, or soon may. */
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

/** Everything by which the kit's cards with a picture, upright or lying, become those of a reward. */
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
    if (fromBrandDetails && !isEvent) reportBrandReward(reward)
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
    // Flash deals are bought on a site of their own, and have no page here.
    onPress: isEvent || checkIsPointCashReward(reward) ? open : handleListItemOnClick,
  }
}
