import {
  createNavigationContainerRef,
  NavigationContainer,
  type NavigationProp,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, render } from '@testing-library/react-native'
import { whenInFront } from './whenInFront'

const Stack = createNativeStackNavigator()

test.each([
  { closed: 'the page over it', count: 1, isLed: true },
  { closed: 'both pages', count: 2, isLed: false },
])('with $closed closed, the screen leads on: $isLed', async ({ count, isLed }) => {
  const navigator = createNavigationContainerRef<ParamListBase>()
  let screen: NavigationProp<ParamListBase> | undefined
  const Screen = ({ navigation }: { navigation: NavigationProp<ParamListBase> }) => {
    screen ??= navigation
    return null
  }
  render(
    <NavigationContainer ref={navigator}>
      <Stack.Navigator>
        <Stack.Screen name="First">{() => null}</Stack.Screen>
        <Stack.Screen name="Screen" component={Screen} />
        <Stack.Screen name="Over">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  )
  const leadOn = jest.fn()
  act(() => navigator.navigate('Screen'))
  act(() => navigator.navigate('Over'))
  void whenInFront(screen!).then(leadOn)
  await act(async () => {})
  expect(leadOn).not.toHaveBeenCalled()

  act(() => navigator.dispatch(StackActions.pop(count)))
  await act(async () => {})
  expect(leadOn).toHaveBeenCalledTimes(isLed ? 1 : 0)
})
