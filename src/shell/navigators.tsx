import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import type { ParamListBase } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { type ReactElement, Suspense } from 'react'
import { StyleSheet, View } from 'react-native'
import { modalStacks, type Route, routesOf, type StackName, tabs } from './routes'
import { MainTabBar } from './MainTabBar'

const Stack = createNativeStackNavigator<ParamListBase>()
const Tabs = createBottomTabNavigator<ParamListBase>()

/** Keeps the place of a screen whose code is still loading. */
const screenLayout = ({ children }: { children: ReactElement }) => (
  <Suspense fallback={<View style={styles.waiting} />}>{children}</Suspense>
)

function screensOf(stack: StackName) {
  return routesOf(stack).map(({ name, screen, options }) => (
    <Stack.Screen
      key={name}
      name={name}
      component={screen as Route['screen'] & (() => ReactElement)}
      options={options}
    />
  ))
}

function makeStack(stack: StackName, firstRoute?: string) {
  return function StackNavigator() {
    return (
      <Stack.Navigator
        initialRouteName={firstRoute}
        screenOptions={{ headerShown: false }}
        screenLayout={screenLayout}
      >
        {screensOf(stack)}
      </Stack.Navigator>
    )
  }
}

const tabStacks = tabs.map(({ name, stack, firstRoute }) => ({
  name,
  navigator: makeStack(stack, firstRoute),
}))

const overTabs = modalStacks
  .filter(({ stack }) => routesOf(stack).length > 0)
  .map(({ name, stack }) => ({ name, navigator: makeStack(stack) }))

function MainTabNavigator() {
  return (
    <Tabs.Navigator
      screenOptions={{ headerShown: false }}
      tabBar={({ state, navigation }) => <MainTabBar state={state} navigation={navigation} />}
    >
      {tabStacks.map(({ name, navigator }) => (
        <Tabs.Screen key={name} name={name} component={navigator} />
      ))}
    </Tabs.Navigator>
  )
}

function RootStack() {
  return (
    <Stack.Navigator screenOptions={{ headerShown: false, presentation: 'modal' }}>
      <Stack.Screen name="MainTabNavigator" component={MainTabNavigator} />
      {overTabs.map(({ name, navigator }) => (
        <Stack.Screen key={name} name={name} component={navigator} />
      ))}
    </Stack.Navigator>
  )
}

export type FirstRoute = { name: string; params?: object }

/** The tree of all screens, beginning at the given one. */
export function RootNavigator({ firstRoute }: { firstRoute: FirstRoute }) {
  return (
    <Stack.Navigator
      initialRouteName={firstRoute.name}
      screenOptions={{ headerShown: false, contentStyle: styles.seeThrough }}
      screenLayout={screenLayout}
    >
      <Stack.Screen name="RootStack" component={RootStack} />
      {routesOf('RootNavigator').map(({ name, screen, options }) => (
        <Stack.Screen
          key={name}
          name={name}
          component={screen as Route['screen'] & (() => ReactElement)}
          options={options}
          initialParams={name === firstRoute.name ? firstRoute.params : undefined}
        />
      ))}
    </Stack.Navigator>
  )
}

const styles = StyleSheet.create({
  waiting: { flex: 1, backgroundColor: '#FFFFFF' },
  seeThrough: { backgroundColor: 'transparent' },
})
