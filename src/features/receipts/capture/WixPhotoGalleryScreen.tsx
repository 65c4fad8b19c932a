import { useEffect, useEffectEvent, useState } from 'react'
import { alertDialog } from '@/core/alertDialog'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { useSingleRun } from '@/core/useSingleRun'
import { photoLibrary } from '@/platform/photoLibrary'
import { useDialogs } from '@/ui/dialogs/dialogs'
import { handBack, type PickerParams } from './captureParams'
import { PhotoGrid } from './PhotoGrid'
import { usePhotos } from './usePhotos'

declare module '@/core/navigation' {
  interface RouteParams {
    WixPhotoGallery: PickerParams
  }
}

/** The photos of an Android phone. A second tap on a photo deselects it. */
export function WixPhotoGalleryScreen(picker: ScreenProps<'WixPhotoGallery'>) {
  const dialogs = useDialogs()
  const { photos, loadMore } = usePhotos()
  // If several photos were tapped, the first one is chosen.
  const [tapped, setTapped] = useState<readonly string[]>([])
  const chosen = tapped[0]

  const open = useEffectEvent(async () => {
    const access = await photoLibrary.askForAccess().catch((error: unknown) => {
      alertDialog('Read permission err', String(error))
    })
    if (access && access !== 'granted') alertDialog('', 'READ_EXTERNAL_STORAGE permission denied')
    loadMore()
  })
  useEffect(() => void open(), [])

  const [finish] = useSingleRun(async () => {
    // Some photos have to be downloaded, which may fail.
    const capturedImage = chosen && (await photoLibrary.getFile(chosen).catch(() => undefined))
    if (!capturedImage) return dialogs.alert(i18n.t('txt_select_image'))
    handBack(picker, { capturedImage })
  })

  return (
    <PhotoGrid
      photos={photos}
      chosen={chosen}
      onTap={photo =>
        setTapped(
          tapped.includes(photo) ? tapped.filter(other => other !== photo) : [...tapped, photo],
        )
      }
      onEndReached={loadMore}
      onCancel={() => handBack(picker, { popUpDialogAndParams: true })}
      onDone={() => void finish()}
    />
  )
}
