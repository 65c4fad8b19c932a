import { i18n } from '@/core/language/i18n'
import { NavigationService } from '@/core/navigation'
import { getUserLogin } from '@/core/session/session'
import { store } from '@/core/state'
import { FlashDealService } from '@/features/rewards/flashDealService'
import { PointCashRewardService } from '@/features/rewards/pointCashRewardService'
import {
  getPointCashRewardId,
  getPointCashRewardTypeByPointCashRewardId as getRewardType,
} from '@/features/rewards/pointCashRewardUtil'
import type { FeatureCategory } from '@/features/rewards/rewardsActions'
import { rewardsService } from '@/features/rewards/rewardsService'
import { createRewardObjs } from '@/features/rewards/rewardUtil'
import type { FeatureItem } from '../awaitedRoutes'
import { type LinkContext, settle } from './linkHandler'
import { segmentsOf } from './linkPath'
import { handleUpdateMallIdFromDeeplink } from './mallSwitch'
import { showNotAvailableAnymore } from './unavailable'

/** The list of rewards opens first and loads; a detail page that came sooner would end up under it. */
export const LIST_DELAY = 750

/** Rewards of such categories are not shown when a link leads to them. */
const HIDDEN_CATEGORY = /1101$/

export async function findReward(rewardId: string) {
  const reply = await PointCashRewardService.postPointCashRewardDetailRequest(
    rewardId,
    getRewardType(rewardId),
  )
  return reply.content?.result ?? null
}

/** Opens a reward over the list of the rewards of its mall. */
export async function handlePointCashRewardDeeplink(path: string) {
  NavigationService.navigate('PointCashReward')
  const overWriteSelectedMallId = handleUpdateMallIdFromDeeplink(path)
  const [, rewardId] = segmentsOf(path)
  if (!rewardId) return
  const reward = await findReward(rewardId)
  await settle(LIST_DELAY)
  if (!reward) return showNotAvailableAnymore()
  if (HIDDEN_CATEGORY.test(String(reward.couponCategoryId || reward.giftCategoryId || ''))) return
  NavigationService.navigate('PointCashRewardDetail', {
    pointCashReward: reward,
    rewardType: getRewardType(getPointCashRewardId(reward)),
    handlePointCashRewardDetailLeftButtonOnPress: null,
    overWriteSelectedMallId,
    skipPopToTop: true,
  })
}

/** Opens a reward of the older catalogue by its two ids. */
export async function handleRewardDeeplink(path: string, { load }: LinkContext) {
  const [firstId, secondId] = segmentsOf(path)
  if (firstId === undefined) return NavigationService.navigate('Rewards')
  if (!firstId || !secondId) return
  const { rewardList } = await load(() => rewardsService.fetchReward(firstId, secondId))
  await settle()
  const [reward] = createRewardObjs(rewardList ?? [])
  if (reward) NavigationService.navigate('RewardDetail', { reward })
  else showNotAvailableAnymore()
}

export async function handleFlashDealDeeplink(path: string, { load }: LinkContext) {
  const [mallId, rewardId] = segmentsOf(path)
  if (mallId === undefined) return NavigationService.navigate('Rewards')
  if (!mallId || !rewardId) return
  const { content } = await load(() => FlashDealService.postFlashDealRequest(mallId))
  if (!content) return showNotAvailableAnymore()
  const deals = content.flashDealList ?? []
  for (const deal of deals.filter(item => item.rewardId === rewardId)) {
    NavigationService.navigate('PointCashRewardDetail', {
      skipPopToTop: true,
      pointCashReward: deal,
      rewardType: deal.rewardType,
      handlePointCashRewardDetailLeftButtonOnPress: () => NavigationService.goBack(),
      hideShareBtn: true,
      hideBookmarkBtn: true,
    })
  }
}

const nameFields = {
  en: 'featureCategoryNameEn',
  tc: 'featureCategoryNameTch',
  sc: 'featureCategoryNameSch',
} as const

const toFeatureItem = (category: FeatureCategory): FeatureItem => ({
  ...category,
  id: category.featureCategoryId,
  name: category[nameFields[i18n.locale]],
  image: category.featureCategoryImage,
})

/** Opens the rewards of a featured category that is there for everybody. */
export async function handleFeatureDeeplink(path: string) {
  const categories = store.getState().rewards.featuresCat.features
  if (!categories) return
  // Nothing here needs the login, but a phone that cannot read it shows no rewards either.
  await getUserLogin()
  const [categoryId] = segmentsOf(path)
  const features = categories.map(toFeatureItem)
  const feature = features.find(
    ({ id, featureCategoryMembership }) => String(id) === categoryId && !featureCategoryMembership,
  )
  NavigationService.navigate('FeatureRewards', {
    features,
    feature,
    isFeatureRewardsDeeplink: true,
  })
}
