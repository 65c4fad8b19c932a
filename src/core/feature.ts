import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import type { Reducer } from '@reduxjs/toolkit'
import type { ReactNode } from 'react'
import type { ParamList, RouteName, ScreenProps } from './navigation'
import type { StackName, TabStack } from './stacks'
import type { AppState } from './state'
import type { Worker } from './workers'

/** A screen whose code is loaded when it is first opened, or earlier by `preload`. */
export type LazyScreen<Props> = ((props: Props) => ReactNode) & { preload: () => void }

export type Route<Name extends RouteName = RouteName> = {
  screen: LazyScreen<ScreenProps<Name>>
  /** By default all tabs: the route opens in the current one, and "back" leads to where the shopper was. */
  stacks?: readonly StackName[]
  /** The stacks in which the tab bar stays while the route is on top. */
  tabBarIn?: readonly TabStack[]
  /** Identifies what a page shows: something else opens on top. Without an id, the page in front is reused. */
  getId?: (route: { params?: Partial<ParamList[Name]> }) => string | undefined
  options?: NativeStackNavigationOptions
}

export type Feature = {
  routes?: { [Name in RouteName]?: Route<Name> }
  reducers?: { [Slice in keyof AppState]?: Reducer<AppState[Slice]> }
  /** By slice; a slice without requests has an empty list. */
  workers?: Record<string, readonly Worker[]>
}
