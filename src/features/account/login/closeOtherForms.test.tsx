import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
  StackActions,
  TabActions,
} from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, render } from '@testing-library/react-native'
import type { ScreenProps } from '@/core/navigation'
import { closeOtherForms } from './closeOtherForms'

const Tabs = createBottomTabNavigator()
const Stack = createNativeStackNavigator<ParamListBase>()

/** The open pages of each tab. */
const pages = {
  Member: ['More', 'Login', 'BiometricLogin'],
  Rewards: ['PointCashReward', 'Login', 'AppSettings'],
  UploadReceipt: ['Login'],
  Home: ['Parking', 'LoginConfirm', 'Login', 'BiometricLogin'],
}
const names = [...new Set([...Object.values(pages).flat(), 'Receipt'])]

test('a login on one tab closes the forms on the others, and those below its own', () => {
  let logIn = () => {}
  function Page(props: ScreenProps<'Login'>) {
    if (props.route.name === 'Login') logIn = () => closeOtherForms(props)
    return null
  }
  const TabStack = () => (
    <Stack.Navigator>
      {names.map(name => (
        <Stack.Screen key={name} name={name} component={Page as () => null} />
      ))}
    </Stack.Navigator>
  )
  const navigation = createNavigationContainerRef()
  render(
    <NavigationContainer ref={navigation}>
      <Tabs.Navigator>
        {Object.keys(pages).map(name => (
          <Tabs.Screen key={name} name={name} component={TabStack} />
        ))}
      </Tabs.Navigator>
    </NavigationContainer>,
  )
  for (const [name, [first = '', ...others]] of Object.entries(pages)) {
    act(() => navigation.dispatch(TabActions.jumpTo(name)))
    act(() => navigation.dispatch(StackActions.replace(first)))
    for (const page of others) act(() => navigation.dispatch(StackActions.push(page)))
  }

  act(() => logIn())
  const left = navigation.getRootState()?.routes.map(({ name, state }) => {
    return [name, state?.routes.map(page => page.name)]
  })
  expect(Object.fromEntries(left ?? [])).toEqual({
    Member: ['More'],
    Rewards: ['PointCashReward', 'AppSettings'],
    UploadReceipt: ['Receipt'],
    Home: ['Parking', 'Login', 'BiometricLogin'],
  })
})
