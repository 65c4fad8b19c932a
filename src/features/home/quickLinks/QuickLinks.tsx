import { StyleSheet } from 'react-native'
import { trackClick } from '@/core/reports/tracking'
import { useAppSelector } from '@/core/state'
import { useLastLoaded } from '@/core/useLastLoaded'
import { ALL_MALL } from '@/core/values/mallIds'
import { cardShadow, colors, radii } from '@/ui/theme'
import { HomeQuickLinks } from './HomeQuickLinks'
import { getMallInfoForQuickLink } from './mallInfoForQuickLink'

export function QuickLinks({ useScrollView }: { useScrollView: boolean }) {
  const details = useAppSelector(state => state.details)
  const { item, isLoading, hasFailed } = useAppSelector(state => state.campaignBubble)
  // Keeps the old campaigns while new ones are loaded, so that the links do not move.
  const campaignItem = useLastLoaded(item, isLoading || hasFailed)
  const zarvoJson = useAppSelector(state => state.zarvoPointsConversion.zarvoJson)
  const carPlateList = useAppSelector(state => state.memberParking.carPlateList)
  const { selectedMall } = details
  const isAllMall = selectedMall === ALL_MALL

  const logBubbleClick = (bubbleOrder: number, entryPoint: string) =>
    trackClick('bubble_click', {
      'action.event': 'bubble_entry',
      'content.entryPoint': entryPoint,
      'content.bubbleOrder': bubbleOrder,
      mallId: selectedMall,
    })

  return (
    <HomeQuickLinks
      mallInfoForQuickLink={getMallInfoForQuickLink(details)}
      campaignItem={campaignItem}
      zarvoJson={zarvoJson}
      selectedMall={selectedMall}
      isAllMall={isAllMall}
      carPlateList={carPlateList}
      logAdobeTrack={logBubbleClick}
      useScrollView={useScrollView}
      customStyle={isAllMall ? styles.row : useScrollView ? styles.strip : styles.card}
    />
  )
}

const styles = StyleSheet.create({
  row: { marginTop: 6 },
  strip: { backgroundColor: colors.surface },
  card: {
    marginHorizontal: 16,
    marginBottom: 8,
    borderRadius: radii.card,
    backgroundColor: colors.surface,
    boxShadow: cardShadow,
  },
})
