import type { Store } from '@reduxjs/toolkit'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { localDatabase, startEmptyDatabase } from '@/core/database/localDatabase'
import { i18n } from '@/core/language/i18n'
import { startTestStore } from '@/core/testStore'
import { malls } from '@/features/malls/feature'
import { SearchBox, type SearchBoxHandle } from './SearchBox'

const onSearching = jest.fn<void, [string]>()
let box: SearchBoxHandle

const settle = (milliseconds = 0) => act(() => jest.advanceTimersByTimeAsync(milliseconds))

/** Opens a list with a search box and the stored history. */
async function openList(searchKeyword?: string) {
  const { reducers, workers } = malls
  const store = startTestStore({ reducers, workers: { search: workers.search } })
  const boxWith = (keyword?: string) => (
    <Provider store={store as unknown as Store}>
      <SearchBox
        placeholder="Find"
        onRef={made => void (box = made)}
        onSearching={onSearching}
        searchKeyword={keyword}
      />
    </Provider>
  )
  const { rerender } = render(boxWith(searchKeyword))
  await settle()
  return { store, change: (keyword: string) => rerender(boxWith(keyword)) }
}

const field = () => screen.getByPlaceholderText('Find')
const type = (text: string) => fireEvent.changeText(field(), text)
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }))

async function submit(text: string) {
  type(text)
  fireEvent(field(), 'submitEditing')
  await settle(1)
}

/** The keywords that are offered when the empty field has the focus. */
function chips() {
  type('')
  fireEvent(field(), 'focus')
  return screen
    .queryAllByRole('button', { name: /^Remove / })
    .map(({ props }) => String(props.accessibilityLabel).slice('Remove '.length))
}

const stored = () =>
  localDatabase
    .current()
    .objects('SearchHistory')
    .map(({ keyword }) => keyword)

beforeEach(() => {
  jest.useFakeTimers()
  i18n.locale = 'en'
  startEmptyDatabase()
  onSearching.mockClear()
})

test('searches once when the typing pauses, and at once for what is submitted', async () => {
  await openList()
  for (const text of ['a', 'ab', 'abc']) {
    type(text)
    await settle(199)
  }
  expect(onSearching).not.toHaveBeenCalled()
  await settle(1)
  expect(onSearching.mock.calls).toEqual([['abc']])
  type('abcd ')
  fireEvent(field(), 'submitEditing')
  expect(onSearching.mock.calls).toEqual([['abc'], ['abcd ']])
  press('Clear')
  await settle(200)
  expect(onSearching.mock.calls.slice(2)).toEqual([['']])
})

test('the ten newest keywords come back, each once', async () => {
  await openList()
  const keywords = Array.from({ length: 11 }, (_, index) => `Tea ${index}`)
  for (const keyword of [...keywords, 'tea 3 ', '   ']) await submit(keyword)
  expect(onSearching).toHaveBeenLastCalledWith('   ')
  expect(stored()).toEqual(keywords.slice(1))
  expect(chips()).toEqual(keywords.slice(1).reverse())
  screen.unmount()
  await openList()
  expect(chips()).toEqual(keywords.slice(1).reverse())
})

test('offers the history while the empty field has the focus', async () => {
  await openList()
  await submit('Noodle Bar')
  await submit('Cake')
  const isOpen = () => screen.queryByText('Search History') !== null
  type(' ')
  fireEvent(field(), 'focus')
  expect(isOpen()).toBe(false)
  type('')
  expect(isOpen()).toBe(true)
  fireEvent(field(), 'blur', { nativeEvent: {} })
  expect(isOpen()).toBe(false)

  fireEvent(field(), 'focus')
  press('Noodle Bar')
  expect(onSearching).toHaveBeenLastCalledWith('Noodle Bar')
  expect(field().props.value).toBe('Noodle Bar')
  expect(isOpen()).toBe(false)
  expect(chips()).toEqual(['Cake', 'Noodle Bar'])
})

test('forgets one keyword or all, unless that cannot be stored', async () => {
  const { store } = await openList()
  for (const keyword of ['Tea', 'Rice', 'Cake']) await submit(keyword)
  chips()
  press('Remove Rice')
  await settle()
  expect(stored()).toEqual(['Tea', 'Cake'])
  const writing = jest.spyOn(localDatabase.current(), 'write').mockImplementation(() => {
    throw new Error('The phone is full.')
  })
  press('Clear All')
  await settle()
  expect(chips()).toEqual(['Cake', 'Tea'])
  expect(store.getState().search.error).toEqual(new Error('The phone is full.'))
  writing.mockRestore()
  press('Clear All')
  await settle()
  expect(stored()).toEqual([])
  expect(screen.queryByText('Search History')).toBeNull()
})

test('its owner adds the result that was opened instead of submitting the keyword', async () => {
  await openList()
  expect(box.isSearchKeywordSubmitted).toBe(true)
  type('sus')
  expect(box).toMatchObject({ searchKeyword: 'sus', isSearchKeywordSubmitted: false })
  act(() => box.addSearchHistoryItem('Sushi Bar'))
  expect(box.isSearchKeywordSubmitted).toBe(true)
  await settle()
  act(() => box.addSearchHistoryItem(' sushi bar'))
  await settle()
  expect(stored()).toEqual(['Sushi Bar'])
  type(' ')
  expect(box.isSearchKeywordSubmitted).toBe(true)
})

test('its owner changes what it shows, without a search', async () => {
  const { change } = await openList('before')
  expect(field().props.value).toBe('')
  change('kai')
  expect(field().props.value).toBe('kai')
  act(() => box.setSearchKeyword('tak'))
  expect(field().props.value).toBe('tak')
  await settle(500)
  expect(box).toMatchObject({ searchKeyword: 'tak', isSearchKeywordSubmitted: true })
  expect(onSearching).not.toHaveBeenCalled()
})
