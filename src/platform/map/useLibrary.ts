import { useEffect, useEffectEvent, useState } from 'react'

/** A library that is loaded when something is first drawn with it. */
export function useLibrary<Library extends object>(load: () => Promise<Library>) {
  const [library, setLibrary] = useState<Library>()
  const loadOnce = useEffectEvent(load)
  useEffect(() => {
    let isGone = false
    // What needs it stays away where it cannot be had.
    loadOnce().then(
      loaded => !isGone && setLibrary(loaded),
      () => undefined,
    )
    return () => {
      isGone = true
    }
  }, [])
  return library
}
