import { render, screen } from '@testing-library/react-native'
import type * as ReactNative from 'react-native'
import { appRuntime } from './appRuntime'

test('text keeps its size unless it is told otherwise', () => {
  appRuntime.ignoreFontScale()
  const { Text, TextInput } = jest.requireActual<typeof ReactNative>('react-native')
  render(
    <>
      <Text>fixed</Text>
      <Text allowFontScaling>scaled</Text>
      <TextInput placeholder="field" />
    </>,
  )
  expect(screen.getByText('fixed').props).toHaveProperty('allowFontScaling', false)
  expect(screen.getByText('scaled').props).toHaveProperty('allowFontScaling', true)
  expect(screen.getByPlaceholderText('field').props).toHaveProperty('allowFontScaling', false)
  expect(TextInput.State.currentlyFocusedInput).toBeDefined()
})
