import { useEffect, useState } from 'react'
import { Image } from 'react-native'
import { findReadyProportion } from './readyProportion'

/** Of the pictures measured so far: whoever shows one again has the room for it from the beginning. */
const measured = new Map<string, number>()

function find(uri: string | null | undefined) {
  return uri ? (measured.get(uri) ?? findReadyProportion(uri)) : undefined
}

/** A picture's height by its width, as soon as it is known. It stays the last one until the next is. */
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
