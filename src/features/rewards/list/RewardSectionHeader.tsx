import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n, type TextKey } from '@/core/language/i18n'
import { FirebaseService } from '@/core/reports/analytics'
import { trackClick } from '@/core/reports/tracking'
import { getMemberId } from '@/core/session/session'
import { store } from '@/core/state'
import { AppText } from '@/ui/display/AppText'
import { Icon } from '@/ui/display/Icon'
import { Touchable } from '@/ui/display/Touchable'
import { colors } from '@/ui/theme'

const reports = {
  flash_deal: { click: 'rewardlisting_flashdeal_more_click', event: 'reward_flashdeal_click' },
  feature_rewards: {
    click: 'rewardlisting_feature_reward_more_click',
    event: 'reward_feature_click',
  },
}

type RewardSectionHeaderProps = {
  headerTitle: TextKey
  /** The name of the section in the reports. */
  gaType: keyof typeof reports
  onViewMore: () => void
  /** Shown below the title. */
  children?: ReactNode
}

export function RewardSectionHeader({
  headerTitle,
  gaType,
  onViewMore,
  children,
}: RewardSectionHeaderProps) {
  function viewMore() {
    const { click, event } = reports[gaType]
    trackClick(click, { mallId: store.getState().details.selectedMall })
    FirebaseService.logEvent(event, getMemberId())
    onViewMore()
  }
  return (
    <View>
      <View style={styles.row}>
        <AppText look="sectionTitle" role="heading" style={styles.title}>
          {i18n.t(headerTitle)}
        </AppText>
        <Touchable onPress={viewMore} style={styles.more}>
          <AppText look="body" style={styles.gold}>
            {i18n.t('txt_view_more_btn_label')}
          </AppText>
          <Icon name="chevronRight" size={16} color={colors.goldText} lineWidth={1.8} />
        </Touchable>
      </View>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
    paddingHorizontal: 16,
  },
  title: { flexShrink: 1 },
  more: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
  gold: { color: colors.goldText },
})
