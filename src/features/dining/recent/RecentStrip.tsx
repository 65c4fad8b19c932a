import type { ReactElement } from 'react'
import { StyleSheet, View } from 'react-native'
import { VITTLY_SEARCH_BOX_HEIGHT } from '@/features/malls/search/SearchBox'
import { Daylight } from '@/ui/display/Daylight'
import { HorizontalList } from '@/ui/display/HorizontalList'
import { colors } from '@/ui/theme'
import { MyRecentTitle } from './MyRecentTitle'
import { isDirectory, type RecentType } from './recentEntries'

type Entry = { id: number | string }

type RecentStripProps<Card extends Entry> = {
  diningType: RecentType
  entries: readonly Card[]
  renderEntry: (entry: Card) => ReactElement
}

export function RecentStrip<Card extends Entry>({
  diningType,
  entries,
  renderEntry,
}: RecentStripProps<Card>) {
  if (entries.length === 0) return null
  return (
    <View style={[styles.strip, isDirectory(diningType) && styles.overDirectory]}>
      <View style={styles.ground}>
        <Daylight />
      </View>
      <HorizontalList<Card | { id: 0 }>
        data={[{ id: 0 }, ...entries]}
        renderItem={({ item, index }) =>
          index === 0 ? <MyRecentTitle diningType={diningType} /> : renderEntry(item as Card)
        }
      />
    </View>
  )
}

const styles = StyleSheet.create({
  strip: { paddingTop: 16, paddingBottom: 20 },
  // Directories have enough space below their search box.
  overDirectory: { paddingTop: 0 },
  // The background continues behind the search box, which floats over the page.
  ground: {
    position: 'absolute',
    top: -VITTLY_SEARCH_BOX_HEIGHT,
    left: 0,
    right: 0,
    bottom: 0,
    backgroundColor: colors.tint,
  },
})
