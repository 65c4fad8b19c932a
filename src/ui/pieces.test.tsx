import { render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { crashReporter } from '@/platform/crashReporter'
import { mapPieces } from './pieces'

test('an entry that cannot be drawn costs itself, until its data change', () => {
  jest.spyOn(console, 'error').mockImplementation(() => {})
  const recordError = jest.spyOn(crashReporter, 'recordError').mockImplementation(() => {})
  type Film = { title?: string }
  const Films = ({ films }: { films: Film[] }) =>
    mapPieces(films, ({ title }) => <Text key={title}>{title!.trim()}</Text>)
  const shown = () => screen.queryAllByText(/./).map(({ props }) => props.children as string)

  const { rerender } = render(<Films films={[{}, { title: 'Overtake' }]} />)
  rerender(<Films films={[{}, { title: 'Overtake' }]} />)
  expect(shown()).toEqual(['Overtake'])
  expect(recordError).toHaveBeenCalledTimes(1)
  rerender(<Films films={[{ title: 'Heron Hill' }, {}]} />)
  expect(shown()).toEqual(['Heron Hill'])
})
