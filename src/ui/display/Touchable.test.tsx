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

let clock = 0

/** Taps later than the last time, and so far from the left edge. */
function tap(name: string, later: number, pageX: number) {
  clock += later
  const nativeEvent = { pageX, pageY: 20, timestamp: clock }
  fireEvent.press(screen.getByLabelText(name), { nativeEvent })
}

test.each([
  { tapped: 'another control that has come to this place', second: 'Pay', isHeard: false },
  { tapped: 'another control a moment later', second: 'Pay', later: 400, isHeard: true },
  { tapped: 'another control beside it', second: 'Pay', x: 130, isHeard: true },
  { tapped: 'the same button', second: 'More', isHeard: true },
  { tapped: 'a switch that has changed', first: 'Switch', second: 'Switch', isHeard: false },
])(
  'the second of two taps on $tapped is heard: $isHeard',
  ({ first = 'More', second, later = 180, x = 100, isHeard }) => {
    const onPress = jest.fn()
    const controls = (isOn: boolean) => (
      <>
        <Touchable label="More" onPress={onPress} />
        <Touchable label="Pay" onPress={onPress} />
        <Touchable label="Switch" role="switch" aria-checked={isOn} onPress={onPress} />
      </>
    )
    render(controls(false))
    tap(first, 1000, 100)
    screen.rerender(controls(true))
    tap(second, later, x)
    expect(onPress).toHaveBeenCalledTimes(isHeard ? 2 : 1)
  },
)
