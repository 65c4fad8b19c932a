import { fireEvent, render, screen } from '@testing-library/react-native'
import { Touchable } from './Touchable'

test.each([
  { role: 'button', size: [30, 20], reach: [44, 44] },
  { role: 'button', size: [200, 36], reach: [200, 44] },
  { role: 'tab', size: [14, 30], reach: [14, 44] },
] as const)('a $role of $size answers within $reach', ({ role, size, reach }) => {
  const onLayout = jest.fn()
  render(<Touchable role={role} label="Small" onLayout={onLayout} />)
  const [width, height] = size
  fireEvent(screen.getByRole(role), 'layout', { nativeEvent: { layout: { width, height } } })
  const { left, right, top, bottom } = screen.getByRole(role).props.hitSlop as Record<
    'left' | 'right' | 'top' | 'bottom',
    number
  >
  expect([left + width + right, top + height + bottom]).toEqual(reach)
  expect(onLayout).toHaveBeenCalledTimes(1)
})
