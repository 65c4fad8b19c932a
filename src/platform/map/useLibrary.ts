import { useEffect, useEffectEvent, useState } from 'react'

/** A library that is loaded when a component first needs it. */
export function useLibrary<Library extends object>(load: () => Promise<Library>) {
  const [library, setLibrary] = useState<Library>()
  const loadOnce = useEffectEvent(load)
  useEffect(() => {
    let isGone = false
    // If it can't be loaded, the component stays empty.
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
