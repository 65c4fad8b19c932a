import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { NavigationService } from '@/core/navigation'
import type { PointCashRewardRecord } from '@/features/rewards/pointCashRewardUtil/rewardRecord'
import { PictureRow } from '@/ui/cards/PictureRow'
import { AppText } from '@/ui/display/AppText'
import { CurrentBalanceLine } from '@/ui/display/CurrentBalanceLine'
import { Icon } from '@/ui/display/Icon'
import { Refresher } from '@/ui/lists/Refresher'
import { colors } from '@/ui/theme'
import type { Visit } from './detailReports'
import { RewardPicture } from './RewardPicture'
import { RewardTerms } from './RewardTerms'

/** What every kind of reward shows its page with. */
export type RewardPartProps = {
  reward: PointCashRewardRecord
  name: string
  visit: Visit
  /** The member's points; nothing for a guest. */
  balance: number | undefined
  onRefresh: () => void
  /** It is being looked up anew, and nothing can be redeemed meanwhile. */
  isUpdating: boolean
}

type RewardFrameProps = Omit<RewardPartProps, 'visit' | 'isUpdating'> & {
  isOverBalance: boolean
  /** At the foot, with the button that goes on. */
  bar: ReactNode
  /** What there is to know and to choose. */
  children: ReactNode
}

/** A reward between its brand and its terms, over what the member has and what it costs. */
export function RewardFrame({
  reward,
  name,
  balance,
  onRefresh,
  isOverBalance,
  bar,
  children,
}: RewardFrameProps) {
  return (
    <>
      <ScrollView
        style={styles.body}
        refreshControl={<Refresher refreshing={false} onRefresh={onRefresh} />}
      >
        <BrandRow reward={reward} />
        <RewardPicture image={reward.image} label={name} />
        <View style={styles.page}>
          {children}
          <RewardTerms terms={reward.tnc} />
        </View>
      </ScrollView>
      {balance !== undefined && <CurrentBalanceLine balance={balance} isTooLow={isOverBalance} />}
      {bar}
    </>
  )
}

/** Leads to the brand that gives the reward. */
function BrandRow({ reward }: { reward: PointCashRewardRecord }) {
  const { rewardBrandId: brandId, rewardBrandName, rewardBrandCategoryName } = reward
  if (!brandId) return null
  return (
    <PictureRow
      size={44}
      picture={reward.rewardBrandThumbnailUrl}
      title={rewardBrandName ?? ''}
      end={
        <View style={styles.arrow}>
          <Icon name="chevronRight" size={20} />
        </View>
      }
      onPress={() =>
        NavigationService.navigate('BrandDetail', {
          selectedBrand: { brandId: String(brandId), brandName: rewardBrandName },
        })
      }
    >
      {Boolean(rewardBrandCategoryName) && (
        <AppText look="body" numberOfLines={3} style={styles.category}>
          {rewardBrandCategoryName}
        </AppText>
      )}
    </PictureRow>
  )
}

const styles = StyleSheet.create({
  body: { flex: 1 },
  page: { gap: 20, padding: 16, paddingTop: 20, paddingBottom: 30 },
  arrow: { justifyContent: 'center' },
  category: { lineHeight: 20, color: colors.quiet },
})
