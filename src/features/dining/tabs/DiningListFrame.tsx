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

/** Space below the last row, so that it can be scrolled above a floating button. */
const FLOATING_ROOM = 96

/** The props for the list inside, which it passes to the view that scrolls. */
export type FramedListProps = Pick<
  FlatListProps<unknown>,
  'contentContainerStyle' | 'refreshControl' | 'renderScrollComponent'
> & {
  /** Scrolls with the rows, above them. */
  headerComponent?: ReactElement
}

type DiningListFrameProps = {
  headerComponent?: ReactElement
  headRoom?: number
  placeholder?: string
  /** Clears the search box when another mall is selected. */
  clearsWithMall?: boolean
  onSearching: (keyword: string) => void
  /** Called when the search box is there, and again after it was replaced. */
  onSearchBox?: (box: SearchBoxHandle) => void
  onRefresh: () => void
  /** Called for each tap on the button that scrolls to the top. Without it, there is no button. */
  onBackToTop?: () => void
  floating?: ReactNode
  /** `currentLocation` is always given while all malls are selected. */
  children: (list: FramedListProps, currentLocation: Place | null) => ReactNode
}

/** The frame for a list of the selected mall or the nearby ones, with a search box that slides away. */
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

  // For another mall, the list has to start at the top, even if it keeps its rows.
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
            // The keyboard focus is in the search box: scrolls up to show it and the best results.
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

/** The keyword goes with its box, because a list must not be narrowed by a keyword that can't be seen. */
function KeywordBox(props: ComponentProps<typeof SearchBox>) {
  const dispatch = useAppDispatch()
  const searchKeyword = useAppSelector(state => state.dining.searchKeyword)
  useEffect(() => {
    const reset = () => void dispatch(resetDiningSearch())
    // A hub in another tab may have left a keyword, but the new box is empty.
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
