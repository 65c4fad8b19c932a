import { ScrollView, StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { controlLabel } from '@/ui/controlLabels'
import { AppText } from '@/ui/display/AppText'
import { HeaderBar } from '@/ui/headers/HeaderBar'
import { ScreenContainer } from '@/ui/headers/SafeArea'
import { commonImages } from '@/ui/images'
import { colors } from '@/ui/theme'
import { PointCashRewardService } from '../catalogue/pointCashRewardService'
import type { PointCashRewardRecord } from '../pointCashRewardUtil/rewardRecord'
import { PointCashRewardList } from './PointCashRewardList'

declare module '@/core/navigation' {
  interface RouteParams {
    PointCashFeatureReward: {
      featureRewardList: readonly PointCashRewardRecord[]
      /** The names of the rewards' categories. */
      featureCategoryList: readonly string[]
    }
  }
}

/** Featured rewards that the previous page has loaded. */
export function PointCashFeatureRewardScreen({
  navigation,
  route,
}: ScreenProps<'PointCashFeatureReward'>) {
  const { featureRewardList, featureCategoryList } = route.params
  return (
    <ScreenContainer>
      <HeaderBar
        title={i18n.t('feature_rewards')}
        rightIcon={commonImages.IMG_CROSS_ICON}
        rightIconLabel={controlLabel('close')}
        rightIconAction={() => navigation.goBack()}
      />
      <View>
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          style={styles.strip}
          contentContainerStyle={styles.categories}
        >
          {featureCategoryList.map((category, index) => (
            <AppText key={index} look="body" style={styles.category}>
              {category}
            </AppText>
          ))}
        </ScrollView>
      </View>
      <PointCashRewardList
        pointCashRewardList={featureRewardList}
        toggleBookmark={(rewardId, mallIds) =>
          PointCashRewardService.recordBookmarkPointCashReward({
            objectId: String(rewardId),
            reserveInMallIdList: [...mallIds],
          })
        }
        handlePointCashRewardDetailLeftButtonOnPress={() =>
          navigation.popTo(route.name, route.params)
        }
      />
    </ScreenContainer>
  )
}

const styles = StyleSheet.create({
  strip: { borderTopWidth: 1, borderBottomWidth: 1, borderColor: colors.line },
  categories: { gap: 24, padding: 16 },
  category: { textDecorationLine: 'underline' },
})
