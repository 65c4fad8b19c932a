import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react'
import { logFailure } from '@/core/reports/reportFailure'
import { ALL_MALL } from '@/core/values/mallIds'
import type { Place } from '@/platform/location'
import { useDialogs } from '@/ui/dialogs/dialogs'
import { useIsInFront } from '@/ui/overlays/useIsInFront'
import { checkLocation, type LocationHandlers } from './locationCheck'
import { useAppReactive } from './useAppReactive'

type LocationOptions = LocationHandlers & {
  /** A position was found, which may be the first one or a new one. */
  onLocation?: (place: Place) => void
  /** The mall picker's state. With it, the position is looked up by itself while all malls are chosen. */
  detail?: { selectedMall: number; headerMenuItems: { id: number }[] }
  /** Only `checkGeolocationPermission` looks for the position. */
  skipAutoCheck?: boolean
  /** Called whenever the app comes back to the foreground, in place of the silent check. */
  onApplicationReactive?: () => void
}

/** The phone's position for lists that sort by distance, with all that its permission asks for. */
export function useLocation(options: LocationOptions = {}) {
  const [currentLocation, setCurrentLocation] = useState<Place | null>(null)
  const [isLocating, setIsLocating] = useState(false)
  const dialogs = useDialogs()
  const latestOptions = useRef(options)
  useEffect(() => {
    latestOptions.current = options
  })

  const checkGeolocationPermission = useCallback(
    async (showAlert = true, title?: string, message?: string) => {
      setIsLocating(true)
      await checkLocation({
        showAlert,
        title,
        message,
        dialogs,
        getHandlers: () => latestOptions.current,
        onLocation: place => {
          setCurrentLocation(place)
          latestOptions.current.onLocation?.(place)
        },
      }).catch(logFailure('The place was not checked'))
      setIsLocating(false)
    },
    [dialogs],
  )

  const isAllMalls = options.detail?.selectedMall === ALL_MALL
  const needsLocation = isAllMalls && !currentLocation && !options.skipAutoCheck
  const isInFront = useIsInFront()
  const isOpening = useRef(true)
  const checkChosenMall = useEffectEvent(() => {
    // Nobody asked for anything yet when a screen opens; whoever switches to all malls there did.
    const showAlert = !isOpening.current && isInFront
    isOpening.current = false
    if (needsLocation) void checkGeolocationPermission(showAlert)
  })
  useEffect(() => checkChosenMall(), [isAllMalls])

  useAppReactive(() => {
    if (options.onApplicationReactive) options.onApplicationReactive()
    else if (needsLocation) void checkGeolocationPermission(false)
  })

  return {
    currentLocation,
    /** A position may still come. */
    isLocating,
    checkGeolocationPermission,
    /** The first mall after "all malls" in the picker, to fall back to. */
    getNextMallIndex: () => options.detail?.headerMenuItems[1]?.id,
  }
}
