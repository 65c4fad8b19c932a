import {
  CommonActions,
  createNavigationContainerRef,
  NavigationContainer,
  useNavigation,
} from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { type ComponentType, type ReactNode, useState } from 'react'
import { Text } from 'react-native'
import { crashReporter } from '@/platform/crashReporter'
import { lazyScreen } from './lazyScreen'

const Stack = createNativeStackNavigator()
const navigation = createNavigationContainerRef()
const failure = 'Service currently unavailable. Please try again later.'
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }))

function List() {
  const { navigate } = useNavigation<{ navigate: (name: string) => void }>()
  return <Text onPress={() => navigate('Detail')}>List</Text>
}

/** Opens a screen over a list. */
async function open(detail: (props: never) => ReactNode) {
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="List" component={List} />
        <Stack.Screen name="Detail" component={detail as ComponentType} />
      </Stack.Navigator>
    </NavigationContainer>,
  )
  fireEvent.press(screen.getByText('List'))
  await act(() => jest.advanceTimersByTimeAsync(0))
}

beforeAll(() => jest.useFakeTimers())

test('a screen that cannot be drawn is reported, and can be left and tried again', async () => {
  // React logs every error that a boundary has caught.
  jest.spyOn(console, 'error').mockImplementation(() => {})
  const recordError = jest.spyOn(crashReporter, 'recordError').mockImplementation(() => {})
  let prefix: string | undefined
  const Detail = () => <Text>{prefix!.trim()}</Text>
  await open(lazyScreen(() => Promise.resolve({ Detail }), 'Detail'))
  expect(screen.getByText(failure)).toBeOnTheScreen()
  expect(recordError.mock.calls).toEqual([[expect.any(Number), 'Detail could not be drawn']])

  press('Try Again')
  expect(screen.getByText(failure)).toBeOnTheScreen()
  prefix = '852'
  press('Try Again')
  expect(screen.getByText('852')).toBeOnTheScreen()

  prefix = undefined
  screen.unmount()
})

test('a screen that is asked for something else begins anew', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {})
  type Props = { route: { params?: { name?: string } } }
  function Detail({ route }: Props) {
    const [name] = useState(route.params?.name)
    return <Text>{name!.trim()}</Text>
  }
  const beginsAnewWith = (params: Props['route']['params']) => params?.name
  const Screen = lazyScreen(() => Promise.resolve({ Detail }), 'Detail', { beginsAnewWith })
  await open(Screen)
  expect(screen.getByText(failure)).toBeOnTheScreen()
  for (const name of ['Jazz', 'Tea']) {
    act(() => navigation.dispatch(CommonActions.setParams({ name })))
    expect(screen.getByText(name)).toBeOnTheScreen()
  }
})

test('the way back stays while code loads, and when it cannot be loaded', async () => {
  const Detail = () => <Text>Detail</Text>
  const load = jest.fn<Promise<{ Detail: () => ReactNode }>, []>().mockRejectedValue('offline')
  load.mockReturnValueOnce(new Promise((_resolve, reject) => setTimeout(reject, 1000)))
  await open(lazyScreen(load, 'Detail'))
  await act(() => jest.advanceTimersByTimeAsync(500))
  expect(screen.getByLabelText('Loading...')).toBeOnTheScreen()
  expect(screen.getByRole('button', { name: 'Back' })).toBeOnTheScreen()

  await act(() => jest.advanceTimersByTimeAsync(500))
  press('Back')
  await act(() => jest.advanceTimersByTimeAsync(5000))
  expect(load).toHaveBeenCalledTimes(1)

  fireEvent.press(screen.getByText('List'))
  await act(() => jest.advanceTimersByTimeAsync(0))
  expect(screen.getByRole('button', { name: 'Try Again' })).toBeOnTheScreen()
  load.mockResolvedValue({ Detail })
  await act(() => jest.advanceTimersByTimeAsync(5000))
  expect(screen.getByText('Detail')).toBeOnTheScreen()
})
