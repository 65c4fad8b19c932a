import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import type { ComponentProps } from 'react'
import { AccessibilityInfo, Text } from 'react-native'
import { settle } from '@/ui/renderScreen'
import { LoadingOverlay } from './LoadingOverlay'

type Pages = { Payment: undefined; Help: undefined }
type Props = Partial<ComponentProps<typeof LoadingOverlay>>

const Stack = createNativeStackNavigator<Pages>()
const Tabs = createBottomTabNavigator()

const isLocked = () => screen.queryByText('Loading...') !== null
const button = (name: string) => screen.queryByRole('button', { name })

/** Opens the page in a tab that is not the first one. */
function open(firstPage: keyof Pages, props?: Props) {
  const navigator = createNavigationContainerRef<Pages>()
  const App = (overlay: Props) => (
    <NavigationContainer ref={navigator}>
      <Tabs.Navigator initialRouteName="Second" screenOptions={{ headerShown: false }}>
        <Tabs.Screen name="First">{() => null}</Tabs.Screen>
        <Tabs.Screen name="Second">
          {() => (
            <Stack.Navigator initialRouteName={firstPage} screenOptions={{ headerShown: false }}>
              <Stack.Screen name="Payment">
                {() => <LoadingOverlay isVisible {...overlay} />}
              </Stack.Screen>
              <Stack.Screen name="Help">{() => <Text>help</Text>}</Stack.Screen>
            </Stack.Navigator>
          )}
        </Tabs.Screen>
      </Tabs.Navigator>
    </NavigationContainer>
  )
  render(<App {...props} />)
  return { navigator, change: (next: Props) => screen.rerender(<App {...props} {...next} />) }
}

test('what only loads can be left after a second tap would have come, and as its page says', async () => {
  const onBack = jest.fn()
  open('Payment', { onBack })
  await settle(900)
  expect(button('Cancel')).toBeNull()
  await settle(100)
  fireEvent.press(button('Cancel')!)
  expect(onBack).toHaveBeenCalledTimes(1)
  expect(isLocked()).toBe(false)
})

test('a payment that begins while something left still loads locks the page', async () => {
  const { change } = open('Payment', { onBack: () => undefined })
  await settle(1000)
  fireEvent.press(button('Cancel')!)
  expect(isLocked()).toBe(false)
  change({ onBack: undefined })
  expect(isLocked()).toBe(true)
  expect(button('Cancel')).toBeNull()
})

test('a payment cannot be left, however long it takes', async () => {
  const { navigator } = open('Help')
  act(() => navigator.navigate('Payment'))
  await settle(59_000)
  expect(isLocked()).toBe(true)
  expect(button('Back') ?? button('Cancel')).toBeNull()
})

test.each([
  { page: 'one over another', firstPage: 'Help', left: 'Help' },
  { page: 'the first of a tab', firstPage: 'Payment', left: 'Payment' },
] as const)(
  'an order that may be left is so after five seconds; its page is $page',
  async ({ firstPage, left }) => {
    const readOut = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions')
    const { navigator, change } = open(firstPage, { mayBeLeft: true })
    act(() => navigator.navigate('Payment'))
    await settle(4900)
    expect(button('Back')).toBeNull()
    await settle(200)
    expect(screen.getByText(/Your request may still go through/)).toBeOnTheScreen()
    expect(readOut).toHaveBeenLastCalledWith(expect.stringMatching(/Your request/), { queue: true })
    fireEvent.press(button('Back')!)
    expect(navigator.getCurrentRoute()?.name).toBe(left)
    expect(isLocked()).toBe(false)

    // The next order covers its page again.
    act(() => navigator.navigate('Payment'))
    change({ isVisible: false })
    change({ isVisible: true })
    expect(isLocked()).toBe(true)
    expect(button('Back')).toBeNull()
  },
)

test('a screen that loads behind another one does not lock that', () => {
  const { navigator } = open('Payment')
  expect(isLocked()).toBe(true)
  act(() => navigator.navigate('Help'))
  expect(isLocked()).toBe(false)
  act(() => navigator.goBack())
  expect(isLocked()).toBe(true)
})
