import type { ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'
import { trackVisitClick } from '@/core/reports/visitTracking'
import { useAppSelector } from '@/core/state'
import { MallInfoCard } from '@/features/home/cards/MallInfoCard'
import type { useFeatureRewards } from '@/features/home/screen/requests/useFeatureRewards'
import { HomeSectionTabs } from '@/features/home/tabs/HomeSectionTabs'
import { Boundary } from '@/ui/Boundary'
import { ArticleSection } from './ArticleSection'
import { FeatureRewardsSection } from './FeatureRewardsSection'

type Tabs = ComponentProps<typeof HomeSectionTabs>

type AllMallsSectionsProps = ReturnType<typeof useFeatureRewards> & { tabs: Tabs }

export function AllMallsSections({ rewardFeatures, categories, tabs }: AllMallsSectionsProps) {
  const { advertorialState, hasFailed } = useAppSelector(state => state.advertorial)
  const stories = advertorialState.advertorialPayload ?? (hasFailed ? [] : null)
  return (
    <>
      <Boundary>{stories?.length !== 0 && <ArticleSection stories={stories} />}</Boundary>
      <Boundary>
        {rewardFeatures?.length !== 0 && (
          <FeatureRewardsSection rewards={rewardFeatures} categories={categories} />
        )}
      </Boundary>
      <View style={styles.tabs}>
        <HomeSectionTabs {...tabs} />
      </View>
    </>
  )
}

const trackMallInfo = () => void trackVisitClick('HOME_mall_info')

export function MallSections({ tabs }: { tabs: Tabs }) {
  return (
    <>
      <View style={styles.tabs}>
        <HomeSectionTabs {...tabs} />
      </View>
      <Boundary>
        <MallInfoCard style={styles.mallInfo} onItemPress={trackMallInfo} />
      </Boundary>
    </>
  )
}

const styles = StyleSheet.create({ tabs: { marginTop: 36 }, mallInfo: { marginTop: 64 } })
