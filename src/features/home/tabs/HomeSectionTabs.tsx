import { View } from 'react-native'
import type { Mall } from '@/core/database/records'
import { i18n } from '@/core/language/i18n'
import { WordTabs } from '@/ui/display/Tabs'

type HomeSectionTabsProps = {
  /** 0 shows the offers, 1 the new shops, 2 the events and films. */
  selectedIndex: number
  onSelect: (index: number) => void
  /** The malls with a cinema. */
  cinemas: readonly Mall[]
  /** Asks once more for the lists of offers, shops and events. */
  onRetry: () => void
  /** Shows the list of malls. */
  onVisitOtherMalls: () => void
}

/** The tabs of the home page, and under them what is new in the selected mall or in the favourite ones. */
export function HomeSectionTabs({ selectedIndex, onSelect }: HomeSectionTabsProps) {
  return (
    <View>
      <WordTabs
        labels={[i18n.t('txt_offer'), i18n.t('txt_shops'), i18n.t('more_events')]}
        selectedIndex={selectedIndex}
        onChange={onSelect}
      />
    </View>
  )
}
