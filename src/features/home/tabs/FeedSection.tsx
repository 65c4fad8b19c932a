import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { HomeEmptyState } from '@/features/home/cards/HomeEmptyState'
import type { Feed } from '@/features/home/feed/useFeedList'
import { ListSpinner } from '@/ui/display/Spinner'
import { TryAgain } from '@/ui/display/TryAgain'

/** The ways out of a section with nothing to show. */
export type SectionExits = {
  /** Asks once more for what the page shows. */
  onRetry: () => void
  /** Shows the list of malls. */
  onVisitOtherMalls: () => void
}

export type SectionProps<Item> = SectionExits & { feed: Feed<Item> }

type FeedSectionProps<Item> = SectionProps<Item> & {
  /** Something else follows, which can stand alone. */
  hidesEmptyState?: boolean
  children: (items: readonly Item[]) => ReactNode
}

/** A list of the home page, or why there is none. */
export function FeedSection<Item>({
  feed: { items, hasFailed },
  hidesEmptyState = false,
  onRetry,
  onVisitOtherMalls,
  children,
}: FeedSectionProps<Item>) {
  if (items?.length) return children(items)
  if (hasFailed) return <TryAgain onRetry={onRetry} />
  if (!items) {
    return (
      <View style={styles.place}>
        <ListSpinner />
      </View>
    )
  }
  return !hidesEmptyState && <HomeEmptyState textAction={onVisitOtherMalls} />
}

// What follows is in sight only once it has its place.
const styles = StyleSheet.create({ place: { minHeight: 560 } })

const SHOWN_ITEMS = 5

export const getFiveItems = <Item,>(items: readonly Item[]) => items.slice(0, SHOWN_ITEMS)
