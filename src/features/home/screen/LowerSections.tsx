import type { ComponentProps } from 'react'
import { StyleSheet } from 'react-native'
import { MallInfoCard } from '@/features/home/banners/MallInfoCard'
import { trackVisitClick } from '@/features/home/homeTracking'
import { HomeSectionTabs } from '@/features/home/tabs/HomeSectionTabs'
import { ArticleSection } from './ArticleSection'
import { FeatureRewardsSection } from './FeatureRewardsSection'
import type { useFeatureRewards } from './useFeatureRewards'
import type { useStories } from './useStories'

const SHOWN_CARDS = 5

type Tabs = ComponentProps<typeof HomeSectionTabs>

type AllMallsSectionsProps = ReturnType<typeof useFeatureRewards> & {
  stories: ReturnType<typeof useStories>
  tabs: Tabs
}

/** What the page of all malls shows under its banners. */
export function AllMallsSections({
  stories,
  rewardFeatures,
  categories,
  tabs,
}: AllMallsSectionsProps) {
  return (
    <>
      {stories && stories.length > 0 && <ArticleSection stories={stories.slice(0, SHOWN_CARDS)} />}
      {rewardFeatures && rewardFeatures.length > 0 && categories.length > 0 && (
        <FeatureRewardsSection
          rewards={rewardFeatures.slice(0, SHOWN_CARDS)}
          categories={categories}
        />
      )}
      <HomeSectionTabs {...tabs} />
    </>
  )
}

const trackMallInfo = () => void trackVisitClick('HOME_mall_info')

/** What the page of one mall shows under its quick links. */
export function MallSections({ tabs }: { tabs: Tabs }) {
  return (
    <>
      <HomeSectionTabs {...tabs} />
      <MallInfoCard style={styles.mallInfo} onItemPress={trackMallInfo} />
    </>
  )
}

const styles = StyleSheet.create({ mallInfo: { marginTop: 64 } })
