import { useState } from 'react'
import { useSingleRun } from '@/core/useSingleRun'
import { photoLibrary } from '@/platform/photoLibrary'

const PAGE_SIZE = 60

/** The phone's photos, loaded page by page. Empty if the app may not read them. */
export function usePhotos() {
  const [photos, setPhotos] = useState<readonly string[]>([])
  const [loadMore] = useSingleRun(async () => {
    const more = await photoLibrary.list(PAGE_SIZE, photos.length).catch(() => [])
    if (more.length > 0) setPhotos([...photos, ...more])
  })
  return { photos, loadMore: () => void loadMore() }
}
