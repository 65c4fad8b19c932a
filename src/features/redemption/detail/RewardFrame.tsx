import { type ReactNode, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { NavigationService } from '@/core/navigation'
import { useScreenWidth } from '@/core/screen'
import type { PointCashRewardRecord } from '@/features/rewards/pointCashRewardUtil/rewardRecord'
import { CurrentBalanceLine } from '@/features/rewards/rewardsTab/CurrentBalanceLine'
import { HtmlContentView } from '@/ui/browser/HtmlContentView'
import { PictureRow } from '@/ui/cards/PictureRow'
import { AppText } from '@/ui/display/AppText'
import { Icon } from '@/ui/display/Icon'
import { Touchable } from '@/ui/display/Touchable'
import { Refresher } from '@/ui/lists/Refresher'
import { AutoHeightImage } from '@/ui/pictures/AutoHeightImage'
import { colors } from '@/ui/theme'
import { PictureViewer } from '@/ui/zoom/PictureViewer'
import type { Visit } from './detailReports'

/** What every kind of reward shows its page with. */
export type RewardPartProps = {
  reward: PointCashRewardRecord
  name: string
  visit: Visit
  /** The member's points; nothing for a guest. */
  balance: number | undefined
  onRefresh: () => void
}

type RewardFrameProps = Omit<RewardPartProps, 'visit'> & {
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
          {Boolean(reward.tnc) && (
            <>
              <View style={styles.line} />
              <View style={styles.terms}>
                <AppText look="groupLabel">{`${i18n.t('txt_terms_conditions')}:`}</AppText>
                <HtmlContentView content={reward.tnc} zoomable={false} />
              </View>
            </>
          )}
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
        NavigationService.navigate('BrandDetail', { selectedBrand: { brandId: String(brandId) } })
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

const MAX_ZOOM = 4

function RewardPicture({ image, label }: { image?: string; label: string }) {
  const [isOpen, setIsOpen] = useState(false)
  const screenWidth = useScreenWidth()
  if (!image) {
    return (
      <View style={styles.noPicture}>
        <AutoHeightImage initialWidth={screenWidth - 32} />
      </View>
    )
  }
  return (
    <>
      <Touchable label={label} onPress={() => setIsOpen(true)} heldStyle={null}>
        <AutoHeightImage imagePath={image} />
      </Touchable>
      {isOpen && (
        <PictureViewer
          picture={image}
          label={label}
          maxZoom={MAX_ZOOM}
          onClose={() => setIsOpen(false)}
        />
      )}
    </>
  )
}

const styles = StyleSheet.create({
  body: { flex: 1 },
  page: { gap: 20, padding: 16, paddingTop: 20, paddingBottom: 30 },
  line: { height: 1, backgroundColor: colors.line },
  terms: { gap: 8 },
  arrow: { justifyContent: 'center' },
  category: { lineHeight: 20, color: colors.quiet },
  noPicture: { alignItems: 'center' },
})
