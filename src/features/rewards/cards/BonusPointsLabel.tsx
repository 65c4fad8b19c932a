import type { StyleProp, TextStyle } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { Price } from '@/ui/cards/Price'
import { getDisplayBonusPointsAmount } from '../pointCashRewardUtil/rewardPrices'
import type { PointCashRewardRecord } from '../pointCashRewardUtil/rewardRecord'

type BonusPointsLabelProps = {
  pointCashReward: PointCashRewardRecord
  /** The price of an event for each person, which replaces the reward's own price. */
  bonusPointRequired?: number | null
  isSmall?: boolean
  sizeStyle?: StyleProp<TextStyle>
}

export function BonusPointsLabel({
  pointCashReward,
  bonusPointRequired,
  isSmall,
  sizeStyle,
}: BonusPointsLabelProps) {
  const points = bonusPointRequired || getDisplayBonusPointsAmount(pointCashReward)
  const text = `${points ?? ''} ${i18n.t('txt_pts')}`.trim()
  return <Price text={text} isLarge={false} isSmall={isSmall} sizeStyle={sizeStyle} />
}
