import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef, useSyncExternalStore } from 'react'
import { AppState } from 'react-native'

function followApp(onChange: () => void) {
  const subscription = AppState.addEventListener('change', onChange)
  return () => subscription.remove()
}

const isAppShown = () => AppState.currentState !== 'background'

/**
 * Does the work every so many milliseconds while its screen is in front: not under another screen, nor
 * in an app that nobody looks at. After a longer absence it is done at once. Null stops it.
 */
export function useInterval(work: () => void, milliseconds: number | null) {
  const run = useEffectEvent(work)
  const isShown = useSyncExternalStore(followApp, isAppShown)
  const isInFront = useIsFocused() && isShown
  const due = useRef(0)

  useEffect(() => {
    if (milliseconds !== null) due.current = Date.now() + milliseconds
  }, [milliseconds])

  useEffect(() => {
    if (!isInFront || milliseconds === null) return
    let timer: ReturnType<typeof setTimeout>
    const wait = () => {
      timer = setTimeout(() => {
        due.current = Date.now() + milliseconds
        wait()
        run()
      }, due.current - Date.now())
    }
    wait()
    return () => clearTimeout(timer)
  }, [isInFront, milliseconds])
}
