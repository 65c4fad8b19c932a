import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
} from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import type { Store } from '@reduxjs/toolkit'
import { act, render } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { Provider } from 'react-redux'
import { store } from '@/core/state'
import { settle } from './renderScreen'

const Tabs = createBottomTabNavigator()
const Stack = createNativeStackNavigator()

/** For tests: a screen in several tabs, each with its parameters. Returns a function that goes to a tab. */
export function renderInTabs<Props extends { route: { params: object } }>(
  screen: ComponentType<Props>,
  ...params: Props['route']['params'][]
) {
  const navigation = createNavigationContainerRef<ParamListBase>()
  render(
    <Provider store={store as Store}>
      <NavigationContainer ref={navigation}>
        <Tabs.Navigator>
          {params.map((initialParams, place) => (
            <Tabs.Screen key={place} name={String(place)}>
              {() => (
                <Stack.Navigator>
                  <Stack.Screen
                    name="Tested"
                    component={screen as ComponentType<object>}
                    initialParams={initialParams}
                  />
                </Stack.Navigator>
              )}
            </Tabs.Screen>
          ))}
        </Tabs.Navigator>
      </NavigationContainer>
    </Provider>,
  )
  return async (place: number) => {
    act(() => navigation.navigate(String(place)))
    await settle()
  }
}
