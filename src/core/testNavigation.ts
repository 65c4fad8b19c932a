import type { NavigationAction } from '@react-navigation/native'

/** Where a screen or a link leads: a route with its parameters, or another navigation action by name. */
export type Move = [name: string, params?: object]

export function toMove({ type, payload }: NavigationAction): Move {
  const { name, params } = (payload ?? {}) as { name?: string; params?: object }
  return params ? [name ?? type, params] : [name ?? type]
}
