import { fireEvent, render, screen } from '@testing-library/react-native'
import { TextField } from './TextField'

// A password has no keypad, and may hold any sign.
test.each([
  { keypad: 'phone-pad', typed: '९८४१२३४५', text: '98412345' },
  { keypad: 'decimal-pad', typed: '۱۷۲٫۵', text: '172.5' },
  { keypad: undefined, typed: '၁၂၃', text: '၁၂၃' },
] as const)('with the keyboard $keypad, $typed is read as $text', ({ keypad, typed, text }) => {
  const onChangeText = jest.fn()
  render(<TextField label="Field" keyboardType={keypad} value={text} onChangeText={onChangeText} />)
  fireEvent.changeText(screen.getByLabelText('Field'), typed)
  expect(onChangeText).toHaveBeenCalledWith(text)
  expect(screen.getByLabelText('Field')).toHaveDisplayValue(typed)
})
