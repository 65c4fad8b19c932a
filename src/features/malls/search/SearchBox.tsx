import { useEffect, useEffectEvent, useRef, useState } from 'react'
import {
  Keyboard,
  StyleSheet,
  View,
  type BlurEvent,
  type ColorValue,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native'
import { store, useAppDispatch, useAppSelector } from '@/core/state'
import { SearchField } from '@/ui/fields/SearchField'
import { actionCreators } from './searchActions'
import { SearchHistoryList } from './SearchHistoryList'

/** The height that slides away if the box floats over a list. */
export const SEARCH_BOX_HEIGHT = 50
/** The space above the directory's list for its floating box. */
export const VITTLY_SEARCH_BOX_HEIGHT = 75

const SEARCH_DELAY = 200

/** For the component around the box. */
export type SearchBoxHandle = {
  readonly searchKeyword: string
  /** Changes the text of the field, but does not search. */
  setSearchKeyword: (keyword: string) => void
  /** False while the field contains a typed keyword that is not in the history yet. */
  readonly isSearchKeywordSubmitted: boolean
  addSearchHistoryItem: (keyword: string) => void
}

type SearchBoxProps = {
  /** Called with the text after a pause in typing, or at once when it is submitted or chosen. */
  onSearching?: (keyword: string) => void
  /** Called once, with the handle of the box. */
  onRef?: (box: SearchBoxHandle) => void
  /** The field follows changes of this, but not its first value. */
  searchKeyword?: string
  placeholder?: string
  placeholderTextColor?: ColorValue
  /** Dark text on white, for forms. */
  isLight?: boolean
  containerStyle?: StyleProp<ViewStyle>
  searchBoxStyle?: StyleProp<ViewStyle>
  inputStyle?: StyleProp<TextStyle>
  searchIconStyle?: StyleProp<ViewStyle>
}

const normalize = (keyword: string) => keyword.trim().toLowerCase()

const isInHistory = (keyword: string) =>
  store.getState().search.historyItems.some(item => normalize(item) === normalize(keyword))

/** In browsers, the focus can move from the field to the history below it. */
function isFocusStillInside({ currentTarget, nativeEvent }: BlurEvent) {
  const { relatedTarget } = nativeEvent as { relatedTarget?: Node | null }
  return Boolean(relatedTarget && (currentTarget as unknown as Node).contains(relatedTarget))
}

/** The search field of lists. While it is empty, it offers earlier keywords. */
export function SearchBox({
  onSearching,
  onRef,
  searchKeyword = '',
  containerStyle,
  searchBoxStyle,
  searchIconStyle,
  ...fieldProps
}: SearchBoxProps) {
  const dispatch = useAppDispatch()
  const historyItems = useAppSelector(state => state.search.historyItems)
  const [keyword, setKeyword] = useState('')
  const [ownersKeyword, setOwnersKeyword] = useState(searchKeyword)
  const [isHistoryVisible, setIsHistoryVisible] = useState(false)
  /** The last typed text, until it is searched for. */
  const [change, setChange] = useState<{ text: string } | null>(null)

  if (searchKeyword !== ownersKeyword) {
    setOwnersKeyword(searchKeyword)
    setKeyword(searchKeyword)
  }

  /** For the handle, which can be read at any time. */
  const latest = useRef({ keyword: '', isSubmitted: true })
  useEffect(() => {
    latest.current.keyword = keyword
  }, [keyword])

  function addToHistory(item: string) {
    if (!isInHistory(item)) dispatch(actionCreators.addSearchHistoryItem(item))
    latest.current.isSubmitted = true
  }

  const introduce = useEffectEvent(() =>
    onRef?.({
      get searchKeyword() {
        return latest.current.keyword
      },
      get isSearchKeywordSubmitted() {
        return latest.current.isSubmitted
      },
      setSearchKeyword: setKeyword,
      addSearchHistoryItem: addToHistory,
    }),
  )
  useEffect(() => {
    introduce()
    dispatch(actionCreators.loadSearchHistoryItems())
  }, [dispatch])

  const searchAfterPause = useEffectEvent(() => onSearching?.(keyword))
  useEffect(() => {
    if (!change) return
    const timeout = setTimeout(() => searchAfterPause(), SEARCH_DELAY)
    return () => clearTimeout(timeout)
  }, [change])

  function changeText(text: string) {
    setKeyword(text)
    setIsHistoryVisible(text === '')
    latest.current.isSubmitted = text.trim() === ''
    setChange({ text })
  }

  function searchAtOnce(text: string) {
    setIsHistoryVisible(false)
    setChange(null)
    onSearching?.(text)
  }

  function submit() {
    addToHistory(keyword)
    searchAtOnce(keyword)
  }

  function chooseFromHistory(item: string) {
    setKeyword(item)
    Keyboard.dismiss()
    searchAtOnce(item)
  }

  return (
    <View
      style={[styles.frame, containerStyle]}
      onBlur={event => {
        if (!isFocusStillInside(event)) setIsHistoryVisible(false)
      }}
    >
      <SearchField
        {...fieldProps}
        value={keyword}
        onChangeText={changeText}
        onFocus={() => {
          if (keyword === '') setIsHistoryVisible(true)
        }}
        onSubmitEditing={submit}
        style={searchBoxStyle}
        iconStyle={searchIconStyle}
      />
      {isHistoryVisible && historyItems.length > 0 && (
        <SearchHistoryList
          historyItems={historyItems}
          onHistoryItemPress={chooseFromHistory}
          onHistoryItemDelete={item => dispatch(actionCreators.deleteHistoryItem(item))}
          onClearAllHistoryItems={() => dispatch(actionCreators.clearAllHistoryItems())}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  frame: {
    // The history covers what follows the box.
    zIndex: 1,
    height: SEARCH_BOX_HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: 16,
  },
})
