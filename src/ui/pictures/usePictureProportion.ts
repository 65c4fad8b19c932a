import { useEffect, useState } from 'react'
import { Image } from 'react-native'
import { findReadyProportion } from './readyProportion'

/** Pictures measured before, so that they have their full height at once when they are shown again. */
const measured = new Map<string, number>()

function find(uri: string | null | undefined) {
  return uri ? (measured.get(uri) ?? findReadyProportion(uri)) : undefined
}

/** Height divided by width. Until it is known, the value of the previous picture stays. */
export function usePictureProportion(uri: string | null | undefined): number | undefined {
  const [proportion, setProportion] = useState(() => find(uri))
  useEffect(() => {
    if (!uri) return
    let isAwaited = true
    const keep = (width: number, height: number) => {
      if (width <= 0) return
      measured.set(uri, height / width)
      if (isAwaited) setProportion(height / width)
    }
    Image.getSize(uri, keep, () => undefined)
    return () => {
      isAwaited = false
    }
  }, [uri])
  return proportion
}
