import { fireEvent, render, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { SearchField } from './SearchField'

test('a cross stands in the field while it holds words, and empties it', () => {
  const onClear = jest.fn()
  function Sample() {
    const [words, setWords] = useState('')
    return (
      <SearchField
        value={words}
        onChangeText={setWords}
        onClear={onClear}
        placeholder="Find a shop?"
      />
    )
  }
  render(<Sample />)
  const field = screen.getByLabelText('Find a shop?')
  expect(screen.queryByRole('button', { name: 'Clear' })).toBeNull()
  fireEvent.changeText(field, 'lane')
  fireEvent.press(screen.getByRole('button', { name: 'Clear' }))
  expect(field).toHaveDisplayValue('')
  expect(onClear).toHaveBeenCalledTimes(1)
})
