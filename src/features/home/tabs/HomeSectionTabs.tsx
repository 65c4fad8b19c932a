import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { useAppSelector } from '@/core/state'
import { trackVisitClick } from '@/features/home/homeTracking'
import { WordTabs } from '@/ui/display/Tabs'
import { EventsSection } from './EventsSection'
import type { SectionExits } from './FeedSection'
import { OffersSection } from './OffersSection'
import { ShopsSection } from './ShopsSection'

type HomeSectionTabsProps = SectionExits & {
  /** 0 shows the offers, 1 the new shops, 2 the events and films. */
  selectedIndex: number
  onSelect: (index: number) => void
}

const sections = [
  { label: 'txt_offer', reportedName: 'Offers', Section: OffersSection },
  { label: 'txt_shops', reportedName: 'Shops', Section: ShopsSection },
  { label: 'more_events', reportedName: 'Experience', Section: EventsSection },
] as const

/** What is new in the selected mall, or in the favourite ones, under three tabs. */
export function HomeSectionTabs({ selectedIndex, onSelect, ...exits }: HomeSectionTabsProps) {
  const selectedMall = useAppSelector(state => state.details.selectedMall)
  const { Section } = sections[selectedIndex] ?? sections[0]
  const select = (index: number) => {
    onSelect(index)
    void trackVisitClick('HOME_sticky_tab', {
      'content.stickyTabName': sections[index]?.reportedName,
    })
  }
  return (
    <View>
      <WordTabs
        labels={sections.map(({ label }) => i18n.t(label))}
        selectedIndex={selectedIndex}
        onChange={select}
        isLarge
        style={styles.tabs}
      />
      <Section key={selectedMall} {...exits} />
    </View>
  )
}

const styles = StyleSheet.create({ tabs: { marginHorizontal: 16, marginBottom: 12 } })
