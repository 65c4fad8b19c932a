import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { HomeEmptyState } from '@/features/home/cards/HomeEmptyState'
import type { Feed } from '@/features/home/feed/useFeedList'
import { ListSpinner } from '@/ui/display/Spinner'
import { TryAgain } from '@/ui/display/TryAgain'

export type SectionExits = {
  /** Loads the page's content again. */
  onRetry: () => void
  onVisitOtherMalls: () => void
}

export type SectionProps<Item> = SectionExits & { feed: Feed<Item> }

type FeedSectionProps<Item> = SectionProps<Item> & {
  /** Leaves out the text for an empty list, if other content follows. */
  hidesEmptyState?: boolean
  children: (items: readonly Item[]) => ReactNode
}

/** A list of the home page, or the reason why it is empty. */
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

// Keeps the content below out of sight until it has its final place.
const styles = StyleSheet.create({ place: { minHeight: 560 } })

const SHOWN_ITEMS = 5

export const getFiveItems = <Item,>(items: readonly Item[]) => items.slice(0, SHOWN_ITEMS)
