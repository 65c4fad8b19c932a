import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { Price } from '@/ui/cards/Price'
import { AppText } from '@/ui/display/AppText'
import { colors } from '@/ui/theme'
import {
  checkIsTierFree,
  checkIsTireRequireBonusPoint,
  checkIsTireRequireCash,
  FIRST_TIER,
  getSortedPointCashRewardRedeemBonusPointsWithCashByTier as sortByTier,
  getTierPoints,
} from '../pointCashRewardUtil/rewardPrices'
import type { PointCashRewardRecord, PriceTier } from '../pointCashRewardUtil/rewardRecord'

type PointCashTierPanelProps = {
  pointCashReward: PointCashRewardRecord
  /** Puts the prices side by side, for the horizontal cards of the bookmarks. */
  isBookmarkRewardsTab?: boolean
  isSmall?: boolean
  sizeStyle?: StyleProp<TextStyle>
}

/** The prices in points, money or both, the main one first. */
export function PointCashTierPanel({
  pointCashReward,
  isBookmarkRewardsTab = false,
  isSmall,
  sizeStyle,
}: PointCashTierPanelProps) {
  const tiers = sortByTier(pointCashReward.redeemBonusPointsWithCash ?? [])
  if (isBookmarkRewardsTab) {
    return (
      <View style={styles.sideBySide}>
        {tiers.map((tier, index) => (
          <View key={tier.tier} style={styles.block}>
            {index > 0 && (
              <AppText look="caption" style={sizeStyle}>
                {i18n.t('txt_or').trim()}
              </AppText>
            )}
            {tier.tier === FIRST_TIER ? (
              <Price text={getTierText(tier, ' ')} sizeStyle={sizeStyle} />
            ) : (
              <AppText look="body" numberOfLines={1} style={[styles.gold, sizeStyle]}>
                {getTierText(tier)}
              </AppText>
            )}
          </View>
        ))}
      </View>
    )
  }
  return (
    <View>
      {tiers.map(tier =>
        tier.tier === FIRST_TIER ? (
          <Price
            key={tier.tier}
            text={getTierText(tier, ' ')}
            isSmall={isSmall}
            sizeStyle={sizeStyle}
          />
        ) : (
          <AppText
            key={tier.tier}
            look="body"
            numberOfLines={1}
            style={[styles.other, checkIsTierFree(tier) && styles.gold, sizeStyle]}
          >
            {getLead(tier) + getTierText(tier)}
          </AppText>
        ),
      )}
    </View>
  )
}

/** "1600 Pts + HK$220", or "Free". */
function getTierText(tier: PriceTier, gap = ''): string {
  if (checkIsTierFree(tier)) return i18n.t('txt_point_cash_reward_free_label')
  return [
    checkIsTireRequireBonusPoint(tier) && `${getTierPoints(tier)}${gap}${i18n.t('txt_pts')}`,
    checkIsTireRequireCash(tier) && `${i18n.t('txt_label_HKD')}${tier.amount}`,
  ]
    .filter(Boolean)
    .join(' + ')
}

/** The text before a price: "or" for the second one, and spaces to align the points of later ones. */
function getLead(tier: PriceTier): string {
  if (!checkIsTireRequireBonusPoint(tier)) return ''
  return tier.tier === '2' ? i18n.t('txt_or') : ' '.repeat(6)
}

const styles = StyleSheet.create({
  other: { color: colors.quiet },
  gold: { color: colors.goldText },
  sideBySide: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 4 },
  block: { flexDirection: 'row', alignItems: 'baseline', gap: 4, maxWidth: '100%' },
})
