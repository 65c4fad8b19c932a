import { useRef } from 'react'
import type { View } from 'react-native'
import { pause } from '@/core/pause'
import { crashReportErrorIds } from '@/core/reports/crashReportErrorIds'
import { crashReports } from '@/core/reports/crashReports'
import { textOf } from '@/core/requests/requestFailure'
import { useSingleRun } from '@/core/useSingleRun'
import { screenPicture } from '@/platform/screenPicture'
import { useDialogs } from '@/ui/dialogs/dialogs'

/** How long the screen takes to be drawn without what the picture leaves out. */
const DRAWING_TIME = 200

/** Shares a picture of a part of the screen, which hides while it `isTaking` what must not be in it. */
export function usePictureSharing() {
  const dialogs = useDialogs()
  const region = useRef<View>(null)

  const [share, isTaking] = useSingleRun(async () => {
    await pause(DRAWING_TIME)
    try {
      const picture = await screenPicture.take(region)
      // What becomes of it is the member's business.
      screenPicture.share(picture).catch(() => undefined)
    } catch (error) {
      const text = JSON.stringify(textOf(error), null, 2)
      void dialogs.alert(text, { title: 'capture error' })
      crashReports.log(`capture error: ${text}`)
      crashReports.recordError(crashReportErrorIds.MY_EVENT_SHARE_CAPTURE_ERROR, text)
    }
  })
  return { region, isTaking, share: () => void share() }
}
