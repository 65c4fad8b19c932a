import { useEffect, useRef, useState } from 'react'
import { Platform } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { location } from '@/platform/location'
import { isGranted } from '@/ui/location/locationCheck'
import { useAppReactive } from '@/ui/location/useAppReactive'
import { useLocation } from '@/ui/location/useLocation'

const readPermission = () => location.getPermission().then(isGranted, () => false)

/**
 * The location permission as mission pages ask for it. A page that asked loads afresh whenever the
 * member comes back to the app with the permission granted.
 */
export function useMissionLocation(isMission: boolean, reload: () => void) {
  const [isEnabled, setIsEnabled] = useState<boolean | null>(null)
  const isPageWaiting = useRef(false)
  const { checkGeolocationPermission } = useLocation()

  useEffect(() => {
    if (isMission) void readPermission().then(setIsEnabled)
  }, [isMission])

  async function tellPage() {
    const isNowEnabled = await readPermission()
    setIsEnabled(isNowEnabled)
    if (isNowEnabled) reload()
  }
  useAppReactive(() => {
    if (isPageWaiting.current) void tellPage()
  })

  return {
    isEnabled: isEnabled === true,
    /** A mission page says in its address whether there is a location, so it waits for the answer. */
    isPending: isMission && isEnabled === null,
    async request() {
      isPageWaiting.current = !isEnabled
      if (isEnabled) return
      const title = i18n.t('txt_location_services')
      const message = i18n.t('txt_enable_location_get_latest_offers')
      await checkGeolocationPermission(true, title, message)
      // A phone asks outside the app, which comes back afterwards. A browser asks beside the page.
      if (Platform.OS === 'web') await tellPage()
    },
  }
}
