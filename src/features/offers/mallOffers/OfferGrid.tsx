import { useCallback, type ReactElement } from 'react'
import { StyleSheet } from 'react-native'
import { useAppDispatch } from '@/core/state'
import { LoadedList } from '@/ui/lists/LoadedList'
import { colors } from '@/ui/theme'
import type { ShownOffer } from './offerActions'
import { actionCreators, type BookmarkScreen } from './offerDetailActions'
import { OfferGridItem } from './OfferGridItem'
import { openListedOffer } from './openOffer'
import { useOfferDetailReset } from './useOfferDetailReset'

type OfferGridProps = {
  offers: ShownOffer[]
  isLoading: boolean
  error?: unknown
  /** Bookmarks that change here say so. */
  onScreen: BookmarkScreen
  onRefresh?: () => void
  /** Free over the first row. */
  headRoom?: number
  emptyView: ReactElement
}

/** Two columns of offers, each of which opens and can be bookmarked. */
export function OfferGrid({
  offers,
  onScreen,
  emptyView,
  headRoom = 20,
  ...loading
}: OfferGridProps) {
  const dispatch = useAppDispatch()
  useOfferDetailReset()
  const toggleBookmark = useCallback(
    (offerId: number) => void dispatch(actionCreators.requestToggleBookmark(offerId, onScreen)),
    [dispatch, onScreen],
  )
  return (
    <LoadedList
      {...loading}
      headRoom={headRoom}
      data={offers}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => (
        <OfferGridItem offer={item} onPress={openListedOffer} onToggleBookmark={toggleBookmark} />
      )}
      numColumns={2}
      columnWrapperStyle={styles.row}
      style={styles.list}
      contentContainerStyle={styles.content}
      ListEmptyComponent={emptyView}
    />
  )
}

const styles = StyleSheet.create({
  list: { backgroundColor: colors.ground },
  row: { gap: 20 },
  content: { paddingHorizontal: 20 },
})
