import { type ComponentType, useEffect, useState } from 'react'
import { networkDialog } from '@/core/requests/networkAlerts'

/** A screen whose code loads when it is first opened. Its props are the navigator's affair. */
export type LazyScreen = ComponentType<object> & {
  /** Loads the code before the screen is needed. */
  preload: () => void
}

const RETRY_DELAY = 3000

/** A browser may be offline when it needs a screen's code. The screen opens once it is back. */
async function insist<Code>(load: () => Promise<Code>): Promise<Code> {
  for (let attempt = 1; ; attempt++) {
    try {
      return await load()
    } catch {
      if (attempt === 1) networkDialog()
      await new Promise(resolve => setTimeout(resolve, RETRY_DELAY))
    }
  }
}

export function lazyScreen<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
): LazyScreen {
  let loaded: ComponentType<Props> | undefined
  let loading: Promise<ComponentType<Props>> | undefined
  const loadOnce = () => (loading ??= insist(load).then(screen => (loaded = screen)))

  // React's own `lazy` shows a screen 300 ms late when its code was not there yet.
  function Screen(props: object) {
    const [Loaded, setLoaded] = useState(() => loaded)
    useEffect(() => {
      if (!Loaded) void loadOnce().then(screen => setLoaded(() => screen))
    }, [Loaded])
    return Loaded ? <Loaded {...(props as Props)} /> : null
  }
  return Object.assign(Screen, { preload: () => void loadOnce() })
}
