import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { trackVisitClick } from '@/core/reports/visitTracking'
import { useAppSelector } from '@/core/state'
import { useFeedList } from '@/features/home/feed/useFeedList'
import { WordTabs } from '@/ui/display/Tabs'
import { TabBoundary } from '@/ui/ScreenBoundary'
import { EventsSection } from './EventsSection'
import type { SectionExits } from './FeedSection'
import { OffersSection } from './OffersSection'
import { ShopsSection } from './ShopsSection'

type HomeSectionTabsProps = SectionExits & {
  /** 0 shows the offers, 1 the new shops, 2 the events and films. */
  selectedIndex: number
  onSelect: (index: number) => void
}

const [OFFERS, SHOPS, EVENTS] = [0, 1, 2]
const reportedNames = ['Offers', 'Shops', 'Experience']

export function HomeSectionTabs({ selectedIndex, onSelect, ...exits }: HomeSectionTabsProps) {
  const selectedMall = useAppSelector(state => state.details.selectedMall)
  const select = (index: number) => {
    onSelect(index)
    void trackVisitClick('HOME_sticky_tab', { 'content.stickyTabName': reportedNames[index] })
  }
  return (
    <View>
      <WordTabs
        labels={[i18n.t('txt_offer'), i18n.t('txt_shops'), i18n.t('more_events')]}
        selectedIndex={selectedIndex}
        onChange={select}
        isLarge
        style={styles.tabs}
      />
      <TabBoundary>
        <SelectedSection key={selectedMall} selectedIndex={selectedIndex} {...exits} />
      </TabBoundary>
    </View>
  )
}

type SelectedSectionProps = SectionExits & { selectedIndex: number }

/** Reads the lists of all tabs, so that each is shown at once when it is selected. */
function SelectedSection({ selectedIndex, ...exits }: SelectedSectionProps) {
  const homeOffers = useAppSelector(state => state.homeOffers)
  const homeShops = useAppSelector(state => state.homeShops)
  const homeEvents = useAppSelector(state => state.homeEvents)
  const offers = useFeedList(homeOffers.offers, homeOffers)
  const shops = useFeedList(homeShops.shops, homeShops)
  const events = useFeedList(homeEvents.events, homeEvents)
  return (
    <>
      {selectedIndex === OFFERS && <OffersSection feed={offers} {...exits} />}
      {selectedIndex === SHOPS && <ShopsSection feed={shops} {...exits} />}
      {selectedIndex === EVENTS && <EventsSection feed={events} {...exits} />}
    </>
  )
}

const styles = StyleSheet.create({ tabs: { marginHorizontal: 16, marginBottom: 12 } })
