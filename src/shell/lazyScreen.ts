import { type ComponentType, lazy, type LazyExoticComponent } from 'react'

/** A screen whose code loads when it is first opened. Its props are the navigator's affair. */
export type LazyScreen = LazyExoticComponent<ComponentType<object>> & {
  /** Loads the code before the screen is needed. */
  preload: () => void
}

export function lazyScreen<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
): LazyScreen {
  let loading: Promise<{ default: ComponentType<object> }> | undefined
  const loadOnce = () => {
    loading ??= load().then(component => ({ default: component as ComponentType<object> }))
    // A chunk that did not arrive is asked for again the next time.
    loading.catch(() => (loading = undefined))
    return loading
  }
  return Object.assign(lazy(loadOnce), { preload: () => void loadOnce().catch(() => undefined) })
}
