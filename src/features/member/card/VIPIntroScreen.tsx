import { useEffect, useRef, useState } from 'react'
import { StyleSheet } from 'react-native'
import { getLanguageCodeFromLanguageSetting } from '@/core/language/languageCodes'
import type { ScreenProps } from '@/core/navigation'
import { logFailure } from '@/core/reports/reportFailure'
import { urls } from '@/core/requests/urls'
import { setStorageText } from '@/core/settings/storage'
import { storageKeys } from '@/core/settings/storageKeys'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { actionCreators as homeActions } from '@/features/home/homeActions'
import { WebView } from '@/platform/webView/WebView'
import type { WebViewHandle } from '@/platform/webView/webView.types'
import { BrowserFrame } from '@/ui/browser/BrowserFrame'
import { TryAgain } from '@/ui/display/TryAgain'
import { SafeArea } from '@/ui/headers/SafeArea'
import { ClosingBar } from '@/ui/results/ClosingBar'
import { colors } from '@/ui/theme'

declare module '@/core/navigation' {
  interface RouteParams {
    VIPIntro: { isPopUpFromProfilePage: boolean; nextRoute: 'Login' }
  }
}

/** Introduces the programme, once in the life of an installation: it counts as seen when it opens. */
export function VIPIntroScreen({ navigation }: ScreenProps<'VIPIntro'>) {
  const dispatch = useAppDispatch()
  const vipLanguage = useAppSelector(state => state.settings.vipLanguage)
  const webView = useRef<WebViewHandle>(null)
  const [isLoading, setIsLoading] = useState(true)
  const [source] = useState({
    uri: `${urls.vipIntroUrl}${getLanguageCodeFromLanguageSetting(vipLanguage)}/`,
  })
  const close = () => navigation.goBack()

  useEffect(() => {
    dispatch(homeActions.updateVIPIntroStatus(true))
    setStorageText(storageKeys.SHOW_VIP_INTRO, 'true').catch(
      logFailure('The introduction will be shown again'),
    )
  }, [dispatch])

  return (
    <SafeArea edges={['top', 'left', 'right']} style={styles.screen}>
      <BrowserFrame
        hasHeader={false}
        isLoading={isLoading}
        isCovered={false}
        onBack={close}
        onClose={close}
      >
        <WebView
          ref={webView}
          label="The Vantor"
          source={source}
          style={styles.page}
          failureView={<TryAgain onRetry={() => webView.current?.reload()} />}
          onLoadEnd={() => setIsLoading(false)}
        />
      </BrowserFrame>
      <ClosingBar onPress={close} />
    </SafeArea>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.gold },
  page: { flex: 1 },
})
