import { useEffect } from 'react'
import { Image, StyleSheet } from 'react-native'
import { forceUpdateDialog } from '@/core/requests/networkAlerts'
import { splashScreen } from '@/platform/splashScreen'
import { commonImages } from '@/ui/images'

/** The only screen of an outdated app: it leads to the new version. */
export function ForceUpdateScreen({ targetUrl = '' }: { targetUrl?: string }) {
  useEffect(() => {
    splashScreen.hide()
    forceUpdateDialog(targetUrl)
  }, [targetUrl])

  return <Image source={commonImages.IMG_SPLASH} resizeMode="cover" style={styles.picture} />
}

const styles = StyleSheet.create({ picture: { width: '100%', height: '100%' } })
