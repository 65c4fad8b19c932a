import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { ScreenProps } from '@/core/navigation'
import { photoLibrary } from '@/platform/photoLibrary'
import { handBack, type PickerParams } from './captureParams'
import { PhotoGrid } from './PhotoGrid'
import { usePhotos } from './usePhotos'

declare module '@/core/navigation' {
  interface RouteParams {
    WixPhotoGalleryIOS: PickerParams
  }
}

/** The photos of an iPhone, some of which may have to be downloaded. */
export function WixPhotoGalleryIOSScreen(picker: ScreenProps<'WixPhotoGalleryIOS'>) {
  const { photos, loadMore } = usePhotos()
  const latest = useRef<string>(undefined)
  const [chosen, setChosen] = useState<string>()
  const [file, setFile] = useState<string | null>(null)
  const [isDownloading, setIsDownloading] = useState(false)
  const open = useEffectEvent(loadMore)
  useEffect(() => open(), [])

  async function choose(photo: string) {
    latest.current = photo
    setChosen(photo)
    setFile(null)
    setIsDownloading(true)
    const found = await photoLibrary.getFile(photo).catch(() => null)
    if (latest.current !== photo) return
    setFile(found)
    setIsDownloading(false)
    // A photo that can't be downloaded can't be chosen.
    if (!found) setChosen(undefined)
  }

  return (
    <PhotoGrid
      photos={photos}
      chosen={chosen}
      isDownloading={isDownloading}
      onTap={photo => void choose(photo)}
      onEndReached={loadMore}
      onCancel={() => handBack(picker, { popUpDialogAndParams: true })}
      onDone={() => handBack(picker, { capturedImage: file })}
    />
  )
}
