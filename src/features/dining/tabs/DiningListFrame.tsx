import {
  type ComponentProps,
  type ReactElement,
  type ReactNode,
  useEffect,
  useEffectEvent,
} from 'react'
import { Animated, type FlatListProps, StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { useMallLocation } from '@/features/malls/picker/useMallLocation'
import {
  SEARCH_BOX_HEIGHT,
  SearchBox,
  type SearchBoxHandle,
} from '@/features/malls/search/SearchBox'
import type { Place } from '@/platform/location'
import { Spinner } from '@/ui/display/Spinner'
import { FootCover } from '@/ui/display/useFootInset'
import { BackToTopButton } from '@/ui/lists/BackToTopButton'
import { isRefresherButton, Refresher } from '@/ui/lists/Refresher'
import { resetDiningSearch } from '../state/listActions'
import { LastUpdatedLine } from './LastUpdatedLine'
import { useSlidingBox } from './useSlidingBox'

/** Under the last row, which else could not be scrolled clear of a floating button. */
const FLOATING_ROOM = 96

/** What the frame gives the list inside: all of it belongs to the view that scrolls. */
export type FramedListProps = Pick<
  FlatListProps<unknown>,
  'contentContainerStyle' | 'refreshControl' | 'renderScrollComponent'
> & {
  /** Scrolls with the rows, above them. */
  headerComponent?: ReactElement
}

type DiningListFrameProps = {
  headerComponent?: ReactElement
  /** Free over the list, for the search box. */
  headRoom?: number
  placeholder?: string
  /** Another mall begins with an empty search box. */
  clearsWithMall?: boolean
  onSearching: (keyword: string) => void
  /** Called when the box is there, and again for the next one. */
  onSearchBox?: (box: SearchBoxHandle) => void
  onRefresh: () => void
  /** Told of each press on the button that leads back to the top, which comes only with it. */
  onBackToTop?: () => void
  /** Lies over the list. */
  floating?: ReactNode
  /** `currentLocation` is there whenever all malls are selected. */
  children: (list: FramedListProps, currentLocation: Place | null) => ReactNode
}

/**
 * Holds a list of restaurants or shops of the selected mall, or of the malls around: with a search box
 * that slides away, and the time of the last change.
 */
export function DiningListFrame({
  headerComponent,
  headRoom = SEARCH_BOX_HEIGHT,
  placeholder = i18n.t('txt_search_find_a_restaurant'),
  clearsWithMall = false,
  onSearching,
  onSearchBox,
  onRefresh,
  onBackToTop,
  floating,
  children,
}: DiningListFrameProps) {
  const { isAllMalls, isLocating, currentLocation, selectedMall } = useMallLocation()
  const { offset, boxStyle, renderScrollComponent, scrollToTop } = useSlidingBox(
    Math.max(3, (headRoom - SEARCH_BOX_HEIGHT) / 2),
  )

  // Where the list keeps its rows, another mall's begin at the top all the same.
  const showTop = useEffectEvent(scrollToTop)
  useEffect(() => {
    const turn = setTimeout(() => showTop())
    return () => clearTimeout(turn)
  }, [selectedMall])

  if (isAllMalls && !currentLocation)
    return <View style={styles.waiting}>{isLocating && <Spinner />}</View>
  return (
    <View style={styles.frame}>
      <FootCover value="nothing">
        <View style={styles.frame}>
          <Animated.View
            // Brings the box back for a keyboard whose focus reaches it, and shows the best finds first.
            onFocus={scrollToTop}
            style={[styles.box, boxStyle]}
          >
            <KeywordBox
              key={clearsWithMall ? selectedMall : undefined}
              placeholder={placeholder}
              onSearching={onSearching}
              onRef={onSearchBox}
            />
          </Animated.View>
          {children(
            {
              headerComponent,
              contentContainerStyle: { paddingTop: headRoom, paddingBottom: FLOATING_ROOM },
              refreshControl: isRefresherButton ? undefined : (
                <Refresher refreshing={false} onRefresh={onRefresh} />
              ),
              renderScrollComponent,
            },
            currentLocation,
          )}
          {onBackToTop && (
            <BackToTopButton
              offset={offset}
              onPress={() => {
                scrollToTop()
                onBackToTop()
              }}
            />
          )}
          {floating}
        </View>
      </FootCover>
      <LastUpdatedLine onRefresh={onRefresh} />
    </View>
  )
}

/** The word goes with its box: no list may be narrowed by one that cannot be seen. */
function KeywordBox(props: ComponentProps<typeof SearchBox>) {
  const dispatch = useAppDispatch()
  const searchKeyword = useAppSelector(state => state.dining.searchKeyword)
  useEffect(() => {
    const reset = () => void dispatch(resetDiningSearch())
    // A hub in another tab may have left a word, and a new box is empty.
    reset()
    return reset
  }, [dispatch])
  return <SearchBox {...props} searchKeyword={searchKeyword} />
}

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  box: { zIndex: 1, position: 'absolute', left: 0, right: 0 },
})
