import type { LangText } from '@/core/database/records'
import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import { checkIsCouponReward, checkIsEventReward, checkIsGiftReward } from './rewardKinds'
import type { PointCashRewardRecord } from './rewardRecord'
import { E_COUPON_REWARD, GIFT_REWARD, type RewardType } from './rewardTypes'
import { rule } from './rule'

/** For each type of reward, the field with its name in the language of the request. */
export const POINT_CASH_NAME_FIELD = {
  gift: 'giftName',
  coupon: 'couponName',
  event: 'eventName',
  reward: 'rewardName',
} as const

/** For each type of reward, the field with its id. */
export const POINT_CASH_ID_FIELD = {
  gift: 'giftId',
  coupon: 'couponId',
  event: 'eventId',
  reward: 'rewardId',
} as const

export function retrieveTextByFieldTagAndType<Field extends keyof PointCashRewardRecord>(
  reward: PointCashRewardRecord,
  fields: Readonly<Record<'gift' | 'coupon' | 'event', Field>>,
  type: RewardType,
) {
  if (type === GIFT_REWARD) return reward[fields.gift]
  return reward[type === E_COUPON_REWARD ? fields.coupon : fields.event]
}

type TextName =
  'name' | 'giftName' | 'couponName' | 'eventName' | 'rewardCategoryName' | 'brandName'

/** The texts in all languages; a missing one is empty. */
function readTexts(reward: PointCashRewardRecord, name: TextName, otherName = name): LangText {
  const read = (language: 1 | 2 | 3) =>
    reward[`${name}Lang${language}`] || reward[`${otherName}Lang${language}`] || ''
  return { en: read(1), tc: read(2), sc: read(3) }
}

/** The names in all languages; empty if the reward has no type. */
export const getPointCashRewardNameObject = rule(
  'getPointCashRewardNameObject',
  {},
  (reward: PointCashRewardRecord): Partial<LangText> => {
    if (checkIsEventReward(reward)) return readTexts(reward, 'eventName', 'name')
    if (checkIsGiftReward(reward)) return readTexts(reward, 'giftName', 'name')
    return checkIsCouponReward(reward) ? readTexts(reward, 'couponName', 'name') : {}
  },
)

export const getRewardCategoryNameObjectByPointCashReward = rule(
  'getRewardCategoryNameObjectByPointCashReward',
  {},
  (reward: PointCashRewardRecord): Partial<LangText> => readTexts(reward, 'rewardCategoryName'),
)

export const getBrandNameObjectByPointCashReward = rule(
  'getBrandNameObjectByPointCashReward',
  {},
  (reward: PointCashRewardRecord): Partial<LangText> => readTexts(reward, 'brandName'),
)

export const getPointCashRewardNameByLang = rule(
  'getPointCashRewardNameByLang',
  '',
  (reward: PointCashRewardRecord) =>
    reward.rewardName || getInfoByLanguageObj(getPointCashRewardNameObject(reward)),
)

/** The name of the category in the language of the request; events have none. */
export const getPointCashRewardCategoryName = rule(
  'getPointCashRewardCategoryName',
  '',
  (reward: PointCashRewardRecord) => {
    if (checkIsGiftReward(reward)) return reward.giftCategoryName ?? ''
    return (checkIsCouponReward(reward) && reward.couponCategoryName) || ''
  },
)

export const checkHaveDescription = rule(
  'checkHaveDescription',
  null,
  (reward: PointCashRewardRecord) => Boolean(reward.description),
)
