import { fireEvent, render, screen } from '@testing-library/react-native'
import { SearchBar } from './SearchBar'

test('a text is handed over once typing has ended, and the buttons come back', () => {
  const submit = jest.fn()
  render(
    <SearchBar
      textInputPlaceHolder="Search for Brand"
      handleTextInputOnSubmit={submit}
      searchBarTopRightButtonIcon="filter"
      searchBarTopRightButtonIconLabel="Filter"
      handleSearchBarTopRightButtonOnClick={jest.fn()}
    />,
  )
  const field = screen.getByLabelText('Search for Brand')
  fireEvent(field, 'focus')
  expect(screen.queryByText('Filter')).toBeNull()
  fireEvent.changeText(field, 'tea')
  expect(submit).not.toHaveBeenCalled()

  fireEvent(field, 'blur')
  expect(submit.mock.lastCall).toEqual(['tea'])
  expect(screen.getByText('Filter')).toBeOnTheScreen()

  fireEvent.press(screen.getByRole('button', { name: 'Clear' }))
  expect(submit.mock.lastCall).toEqual([''])
})
