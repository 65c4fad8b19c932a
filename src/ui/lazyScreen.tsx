import { type ComponentType, type ReactNode, useEffect, useState } from 'react'
import type { LazyScreen } from '@/core/feature'
import { useLanguage } from '@/core/language/useLanguage'
import { ListSpinner } from './display/Spinner'
import { TryAgain } from './display/TryAgain'
import { MissingScreen, ScreenBoundary } from './ScreenBoundary'

type PropsOf<Screen> = Screen extends (props: infer Props) => ReactNode ? Props : never

/** A browser that was offline gets the code once it is back, whether the shopper asks or not. */
const RETRY_DELAY = 3000

/** Code that comes sooner shows its screen and nothing before it. */
const PATIENCE = 300

function Waiting() {
  const [isLong, setIsLong] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setIsLong(true), PATIENCE)
    return () => clearTimeout(timer)
  }, [])
  return isLong ? (
    <MissingScreen>
      <ListSpinner />
    </MissingScreen>
  ) : null
}

/**
 * A screen by the name under which its file exports it. What it cannot draw, and code that cannot be
 * loaded, are told in its place, with a way back:
 *
 *     lazyScreen(() => import('./LockerListScreen'), 'LockerListScreen')
 */
export function lazyScreen<Module extends object, Name extends Extract<keyof Module, string>>(
  load: () => Promise<Module>,
  name: Name,
  whileLoading: ReactNode = <Waiting />,
): LazyScreen<PropsOf<Module[Name]>> {
  type Loaded = ComponentType<object>
  let loaded: Loaded | undefined
  let loading: Promise<Loaded> | undefined

  const loadOnce = () =>
    (loading ??= load()
      .then(module => (loaded = module[name] as Loaded))
      .finally(() => (loading = undefined)))

  // React's own `lazy` shows a screen 300 ms late when its code was not there yet.
  function Content(props: object) {
    const [Screen, setScreen] = useState(() => loaded)
    const [attempt, setAttempt] = useState(0)
    const [failedAttempt, setFailedAttempt] = useState<number>()
    const isOpen = Screen !== undefined

    useEffect(() => {
      if (isOpen) return
      let retry: ReturnType<typeof setTimeout> | undefined
      let isGone = false
      async function open() {
        const screen = await loadOnce().catch(() => undefined)
        if (isGone) return
        if (screen) return setScreen(() => screen)
        setFailedAttempt(attempt)
        retry = setTimeout(() => void open(), RETRY_DELAY)
      }
      void open()
      return () => {
        isGone = true
        clearTimeout(retry)
      }
    }, [isOpen, attempt])

    if (Screen) return <Screen {...props} />
    if (failedAttempt !== attempt) return whileLoading
    return (
      <MissingScreen>
        <TryAgain onRetry={() => setAttempt(attempt + 1)} />
      </MissingScreen>
    )
  }

  function Screen(props: object) {
    // The texts are looked up as a screen is drawn: another language draws all that are open anew.
    useLanguage()
    return (
      <ScreenBoundary screenName={name}>
        <Content {...props} />
      </ScreenBoundary>
    )
  }
  const preload = () => void loadOnce().catch(() => undefined)
  return Object.assign(Screen, { preload }) as LazyScreen<PropsOf<Module[Name]>>
}
