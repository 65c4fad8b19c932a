import { useEffect, useState } from 'react'
import { Image } from 'react-native'

/** A picture's height by its width, as soon as it is known. It stays the last one until the next is. */
export function usePictureProportion(uri: string | null | undefined): number | undefined {
  const [proportion, setProportion] = useState<number>()
  useEffect(() => {
    if (!uri) return
    let isAwaited = true
    const keep = (width: number, height: number) => {
      if (isAwaited && width > 0) setProportion(height / width)
    }
    Image.getSize(uri, keep, () => undefined)
    return () => {
      isAwaited = false
    }
  }, [uri])
  return proportion
}
