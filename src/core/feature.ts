import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import type { Reducer } from '@reduxjs/toolkit'
import type { ReactNode } from 'react'
import type { ParamList, RouteName, ScreenProps } from './navigation'
import type { StackName, TabStack } from './stacks'
import type { AppState } from './state'
import type { Worker } from './workers'

/** A screen whose code loads when it is first opened, or before that by `preload`. */
export type LazyScreen<Props> = ((props: Props) => ReactNode) & { preload: () => void }

export type Route<Name extends RouteName = RouteName> = {
  screen: LazyScreen<ScreenProps<Name>>
  /**
   * The stacks that hold the route; it opens in the one where the shopper is, if it can. Without them all
   * tabs hold it, so that "back" leads to where the shopper was.
   */
  stacks?: readonly StackName[]
  /** The stacks in which the tab bar stays while the route is on top. */
  tabBarIn?: readonly TabStack[]
  /**
   * Says what a page shows, so that another of the same route opens over it. Without this, or where it
   * says nothing, a route that is open already shows what it is asked for next.
   */
  getId?: (route: { params?: Partial<ParamList[Name]> }) => string | undefined
  options?: NativeStackNavigationOptions
}

/** What a feature brings to the app. */
export type Feature = {
  routes?: { [Name in RouteName]?: Route<Name> }
  reducers?: { [Slice in keyof AppState]?: Reducer<AppState[Slice]> }
  /** By slice; one that asks for nothing has an empty list. */
  workers?: Record<string, readonly Worker[]>
}
