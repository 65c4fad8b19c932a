import { getMallNameByMallId } from '@/core/database/mallName'
import { i18n } from '@/core/language/i18n'
import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import { trackClick } from '@/core/reports/tracking'
import { ALL_MALL, MASTER_LEVEL_MALL_ID } from '@/core/values/mallIds'
import {
  getPointCashRewardId,
  getPointCashRewardTypeByPointCashRewardIdForLog,
} from '../pointCashRewardUtil/rewardKinds'
import type { PointCashRewardRecord } from '../pointCashRewardUtil/rewardRecord'
import {
  getBrandNameObjectByPointCashReward,
  getPointCashRewardNameObject,
} from '../pointCashRewardUtil/rewardTexts'

function describeReward(reward: PointCashRewardRecord) {
  const id = getPointCashRewardId(reward)
  return {
    brandId: reward.brandId ?? '',
    brandName: reward.brandId
      ? getInfoByLanguageObj(getBrandNameObjectByPointCashReward(reward))
      : '',
    'rewards.rewardType': getPointCashRewardTypeByPointCashRewardIdForLog(id),
    'rewards.rewardID': id,
    'rewards.rewardName': getInfoByLanguageObj(getPointCashRewardNameObject(reward)),
  }
}

export function reportBookmarkTap(
  reward: PointCashRewardRecord,
  mallId: PointCashRewardRecord['mallId'],
  isFeatured = false,
) {
  trackClick('reward_bookmark_click', {
    ...describeReward(reward),
    mallId,
    'action.event': 'Add_bookmark',
    'rewards.featuredReward': isFeatured ? 'Y' : 'N',
  })
}

export function reportBrandReward(reward: PointCashRewardRecord) {
  const { mallId } = reward
  const isInSeveralMalls = mallId === ALL_MALL || mallId === MASTER_LEVEL_MALL_ID
  trackClick('brand_reward_click', {
    ...describeReward(reward),
    'content.mallName': isInSeveralMalls ? i18n.t('txt_all_malls') : getMallNameByMallId(mallId),
    'content.mallId': mallId,
  })
}
