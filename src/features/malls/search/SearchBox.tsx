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

/** As far as a box that floats over a list slides away with it. */
export const SEARCH_BOX_HEIGHT = 50
/** Where the directory's list begins, under its floating box. */
export const VITTLY_SEARCH_BOX_HEIGHT = 75

const SEARCH_DELAY = 200

/** The box as its owner holds it. */
export type SearchBoxHandle = {
  readonly searchKeyword: string
  /** Changes what the field shows, and nothing else. */
  setSearchKeyword: (keyword: string) => void
  /** False while the field holds a typed keyword that the history has not been given. */
  readonly isSearchKeywordSubmitted: boolean
  addSearchHistoryItem: (keyword: string) => void
}

type SearchBoxProps = {
  /** Takes the text as it is typed: at a pause, or at once when it is submitted or chosen. */
  onSearching?: (keyword: string) => void
  /** Called once, when the box is there. */
  onRef?: (box: SearchBoxHandle) => void
  /** The field follows its changes; a new box is empty all the same. */
  searchKeyword?: string
  placeholder?: string
  placeholderTextColor?: ColorValue
  /** Dark words on white, for forms. */
  isLight?: boolean
  containerStyle?: StyleProp<ViewStyle>
  searchBoxStyle?: StyleProp<ViewStyle>
  inputStyle?: StyleProp<TextStyle>
  searchIconStyle?: StyleProp<ViewStyle>
}

const normalize = (keyword: string) => keyword.trim().toLowerCase()

const isInHistory = (keyword: string) =>
  store.getState().search.historyItems.some(item => normalize(item) === normalize(keyword))

/** In browsers, the keyboard's focus can walk from the field to the history below it. */
function isFocusStillInside({ currentTarget, nativeEvent }: BlurEvent) {
  const { relatedTarget } = nativeEvent as { relatedTarget?: Node | null }
  return Boolean(relatedTarget && (currentTarget as unknown as Node).contains(relatedTarget))
}

/** The field that searches lists. While it is empty, it offers what was searched for before. */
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
  /** The last change that was typed, until it is searched for. */
  const [change, setChange] = useState<{ text: string } | null>(null)

  if (searchKeyword !== ownersKeyword) {
    setOwnersKeyword(searchKeyword)
    setKeyword(searchKeyword)
  }

  /** For the owner, who asks at any time. */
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
    // The history lies over what follows the box.
    zIndex: 1,
    height: SEARCH_BOX_HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: 16,
  },
})
