/*
 * Shows a recommended reward or event as a card with its picture, name, end date and price, and
 * opens the detail page when pressed. Rewards and events are first brought to one set of fields,
 * so that the card itself need not tell them apart for its texts. A reward's price depends on its
 * type, and the detail page receives the original item as well as what the card already shows.
 */
import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { NavigationService } from '@/core/navigation'
import { useScreenWidth } from '@/core/screen'
import { homePageGetDateLabel } from '@/core/values/dates'
import { toNumber } from '@/core/values/fileValues'
import { getRedemptionMethodDescriptionText } from '@/features/redemption/redemptionMethod'
import {
  getPointCashRewardRedeemBonusPointsWithCashByTier,
  getTierPoints,
} from '@/features/rewards/pointCashRewardUtil/rewardPrices'
import {
  BONUS_POINT_REWARD,
  EVENT_REWARD,
  POINT_AND_CASH_REWARD,
} from '@/features/rewards/pointCashRewardUtil/rewardTypes'
import type { CatalogueObject } from '@/features/rewards/rewardUtil/createRewardObjs'
import { AppText } from '@/ui/display/AppText'
import { Card } from '@/ui/display/Card'
import { RemotePicture } from '@/ui/pictures/RemotePicture'
import { radii } from '@/ui/theme'
import { StarPrice } from './StarPrice'

type FeaturedRewardCardProps = {
  item: CatalogueObject
  /** Called before the card opens the reward. */
  onItemPress?: (item: CatalogueObject) => void
}

/** The texts of a card. Events of the programme have other fields than rewards. */
function describe(item: CatalogueObject) {
  // Only rewards have a rewardId. An event costs points alone, 0 if none are named, and has no end
  // date to show.
  if (!('rewardId' in item)) {
    const points = item.bonusPointRequired ?? 0
    return { label: item.name, rewardType: EVENT_REWARD, validTill: null, points, cash: 0 } as const
  }
  // The price stands last, so its numbers win over fields of the same name in the reward.
  return { label: item.title, ...item, ...getPrice(item) }
}

type Reward = Extract<CatalogueObject, { rewardId: string }>

/**
 * A bonus point reward names its points itself, and one for points and cash takes both from its
 * tier. Other types get zeros, which hides the price.
 */
function getPrice(reward: Reward) {
  if (reward.type === BONUS_POINT_REWARD) return { points: toNumber(reward.point), cash: 0 }
  if (reward.type !== POINT_AND_CASH_REWARD) return { points: 0, cash: 0 }
  const tier = getPointCashRewardRedeemBonusPointsWithCashByTier(reward)
  return { points: toNumber(getTierPoints(tier)), cash: toNumber(tier.amount) }
}

export function FeaturedRewardCard({ item, onItemPress }: FeaturedRewardCardProps) {
  // On a screen 400 wide the side is 167, which makes the card 250.5 wide and its picture about
  // 142 high.
  const side = (useScreenWidth() - 60) / 2 - 3
  const { label = '', rewardType, validTill, points, cash } = describe(item)
  // Undefined, not false, for events, so the detail page can tell "no brand" from "not a reward".
  const hasBrand = 'rewardId' in item ? Boolean(item.brandId) : undefined
  const open = () => {
    onItemPress?.(item)
    NavigationService.open('PointCashRewardDetail', {
      pointCashReward: item,
      rewardType,
      listed: { picture: item.image, name: label, hasBrand },
      handlePointCashRewardDetailLeftButtonOnPress: NavigationService.goBack,
      isFeaturedReward: true,
    })
  }
  // The price shows if either part is above zero. The line break in its description is removed to
  // keep it in one piece.
  return (
    <Card onPress={open} style={{ width: side * 1.5 }}>
      <RemotePicture uri={item.image} style={[styles.picture, { height: side * 0.85 }]} />
      <View style={styles.texts}>
        <AppText look="rowTitle" numberOfLines={2}>
          {label}
        </AppText>
        {validTill && <AppText look="note">{getValidity(validTill)}</AppText>}
        {(points > 0 || cash > 0) && (
          <View style={styles.price}>
            <StarPrice text={getRedemptionMethodDescriptionText(points, cash).replace('\n', '')} />
          </View>
        )}
      </View>
    </Card>
  )
}

/**
 * English puts the day before the month; the other languages put the month first, without a space.
 */
function getValidity(validTill: string) {
  const pattern = i18n.locale === 'en' ? 'Do MMM' : 'MMMDo'
  return i18n.t('txt_redeem_until', { date: homePageGetDateLabel(validTill, pattern) })
}

const styles = StyleSheet.create({
  picture: { borderTopLeftRadius: radii.card, borderTopRightRadius: radii.card },
  texts: { flexGrow: 1, gap: 3, padding: 16, paddingTop: 13 },
  // At the bottom, however many lines are above it.
  price: { flexGrow: 1, justifyContent: 'flex-end', paddingTop: 10 },
})
