import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef, useSyncExternalStore } from 'react'
import { AppState } from 'react-native'
import { stopwatch } from './stopwatch'

function followApp(onChange: () => void) {
  const subscription = AppState.addEventListener('change', onChange)
  return () => subscription.remove()
}

const isAppShown = () => AppState.currentState !== 'background'

/** Works only while the screen is visible, and at once on return if the interval is over. Null stops it. */
export function useInterval(work: () => void, milliseconds: number | null) {
  const run = useEffectEvent(work)
  const isShown = useSyncExternalStore(followApp, isAppShown)
  const isInFront = useIsFocused() && isShown
  /** The time since the work was last done. */
  const elapsed = useRef<() => number>(() => 0)

  useEffect(() => {
    if (milliseconds !== null) elapsed.current = stopwatch()
  }, [milliseconds])

  useEffect(() => {
    if (!isInFront || milliseconds === null) return
    let timer: ReturnType<typeof setTimeout>
    const wait = () => {
      timer = setTimeout(() => {
        elapsed.current = stopwatch()
        wait()
        run()
      }, milliseconds - elapsed.current())
    }
    wait()
    return () => clearTimeout(timer)
  }, [isInFront, milliseconds])
}
