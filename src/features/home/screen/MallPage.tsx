import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { appWideState } from '@/core/appWideState'
import { QuickLinks } from '@/features/home/quickLinks/QuickLinks'
import { RealTimeBanners } from '@/features/home/realTime/RealTimeBanners'
import { colors } from '@/ui/theme'
import { CampaignBanner } from './CampaignBanner'
import { MallNotice } from './MallNotice'
import { pageEnd } from './pageEnd'
import { useStickyLinks } from './useStickyLinks'

type MallPageProps = {
  /** The page begins with what the mall promotes. */
  hasCampaign: boolean
  /** What follows the quick  */
  children: ReactNode
}

/** What is on in one mall. */
export function MallPage({ hasCampaign, children }: MallPageProps) {
  const isNoticeAllowed = appWideState.isNonParticipatingMallNameViewVisible
  const { block, isSmall, freeHeight, followScroll, followLayout } = useStickyLinks({
    hasCampaign,
    isNoticeAllowed,
  })
  return (
    <ScrollView
      style={styles.page}
      contentContainerStyle={pageEnd}
      stickyHeaderIndices={[1]}
      scrollEventThrottle={16}
      onScroll={followScroll}
    >
      <View>{hasCampaign && <CampaignBanner />}</View>
      <View ref={block} onLayout={followLayout}>
        {hasCampaign && <MallNotice isStrip={isSmall} />}
        <QuickLinks useScrollView={isSmall} />
      </View>
      <View style={{ height: freeHeight }} />
      <RealTimeBanners />
      {children}
    </ScrollView>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.ground } })
