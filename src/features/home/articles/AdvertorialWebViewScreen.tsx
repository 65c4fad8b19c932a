import { useRef, useState } from 'react'
import { Platform, StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import type { CampaignData } from '@/core/reports/analytics'
import { urls } from '@/core/requests/urls'
import { isAppLink } from '@/platform/appLink'
import { links } from '@/platform/links'
import { WebView } from '@/platform/webView/WebView'
import type { WebViewHandle } from '@/platform/webView/webView.types'
import { parsePageEvent } from '@/ui/browser/pageMessages'
import { WebPageGround } from '@/ui/browser/WebPageGround'
import { CloseButton, IconButton } from '@/ui/display/Button'
import { openShareSheet } from '@/ui/display/shareSheet'
import { TryAgain } from '@/ui/display/TryAgain'
import { ScreenContainer } from '@/ui/headers/SafeArea'
import { useBackKey } from '@/ui/headers/useBackKey'
import { LoadingVeil } from '@/ui/overlays/LoadingOverlay'
import { colors } from '@/ui/theme'
import { handleAdobeAnalyticsObject, sendFirebaseAnalytic } from './articleAnalytics'
import { ArticleTopicPopup } from './ArticleTopicPopup'
import { useReadingSession } from './useReadingSession'
import { useTopicPopup } from './useTopicPopup'
import { type ArticleRequest, useWebViewUri } from './useWebViewUri'

declare module '@/core/navigation' {
  interface RouteParams {
    AdvertorialWebView: (ArticleRequest & { adobeDeeplinkData?: CampaignData | null }) | undefined
  }
}

/** `params` is "<article id>_<category id>_<title>". */
function share(params: string) {
  const [postId, catId, ...title] = params.split('_')
  const link = `${urls.shareUrl}article/${postId || 0}/${catId || 0}`
  const lines = [
    title.join('_') || i18n.t('txt_feature_stories_title'),
    link,
    i18n.t('txt_share_via_qelo_malls_app'),
  ]
  openShareSheet({ title: i18n.t('txt_qelo'), message: lines.join('\n'), url: link })
}

/** The articles are a web app, which sends messages for whatever it can't do itself. */
export function AdvertorialWebViewScreen({ navigation, route }: ScreenProps<'AdvertorialWebView'>) {
  const webView = useRef<WebViewHandle>(null)
  const takenCampaign = useRef<CampaignData>(null)
  const webViewUri = useWebViewUri(route.params ?? {})
  const [isLoading, setIsLoading] = useState(true)
  const [hasShown, setHasShown] = useState(false)
  // A page that has sent a message also has its own cross, so the app's is not needed.
  const [hasSpoken, setHasSpoken] = useState(false)
  const { popup, getArticleData } = useTopicPopup()
  const session = useReadingSession()

  useBackKey(() => {
    session.calculateDurationAndSendFA()
    navigation.goBack()
  })

  /** Returns the campaign only once, even if two reports are sent before the screen renders again. */
  function takeCampaign() {
    const campaign = route.params?.adobeDeeplinkData
    if (!campaign || campaign === takenCampaign.current) return null
    takenCampaign.current = campaign
    navigation.setParams({ adobeDeeplinkData: undefined })
    return campaign
  }

  function startLoading() {
    setIsLoading(true)
    setHasSpoken(false)
  }

  function finishLoading() {
    setIsLoading(false)
    setHasShown(true)
  }

  function onViewMorePress(url: string) {
    if (isAppLink(url)) links.open(url).catch(() => undefined)
    else if (url) navigation.navigate('Browser', { webUrl: url })
  }

  function handleOnMessageEvent(text: string) {
    const event = parsePageEvent(text)
    if (!event) return
    setHasSpoken(true)
    // The page can be read and closed, even if some pictures are still loading.
    finishLoading()
    const { eventName, eventParams = '' } = event
    if (event.adobeAnalyticsType) return handleAdobeAnalyticsObject(event, takeCampaign)
    const params = typeof eventParams === 'string' ? eventParams : JSON.stringify(eventParams)
    // Only the visible page may close itself or open something.
    const isInFront = navigation.isFocused()
    if (eventName === 'closeWebView') return void (isInFront && navigation.goBack())
    if (eventName === 'sharingClicked') return void (isInFront && share(params))
    if (eventName === 'viewMorePress') return void (isInFront && onViewMorePress(params))
    if (eventName === 'saveFeedback') return getArticleData(params)
    if (eventName === 'session_timer_start') return session.begin(params)
    if (eventName) sendFirebaseAnalytic(eventName, params)
  }

  const reload = () => webView.current?.reload()
  return (
    <ScreenContainer>
      <WebPageGround>
        {webViewUri && (
          <WebView
            ref={webView}
            label={i18n.t('txt_feature_stories_title')}
            source={{ uri: webViewUri }}
            style={styles.page}
            isPrivate
            failureView={<TryAgain onRetry={reload} />}
            onLoadStart={startLoading}
            onLoadEnd={finishLoading}
            onMessage={handleOnMessageEvent}
          />
        )}
        {!hasShown && <View style={[StyleSheet.absoluteFill, styles.cover]} />}
        <LoadingVeil isVisible={isLoading} isClear={!hasShown} />
        {!hasSpoken && (
          <View style={styles.buttons}>
            {/* Browsers don't report that a page has failed to load, so there is always a button to
                reload it. */}
            {Platform.OS === 'web' && !isLoading && (
              <IconButton icon="refresh" label={i18n.t('txt_try_again')} onPress={reload} hasDisc />
            )}
            <CloseButton onPress={() => navigation.goBack()} hasDisc={hasShown} />
          </View>
        )}
      </WebPageGround>
      <ArticleTopicPopup {...popup} />
    </ScreenContainer>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  cover: { backgroundColor: colors.surface },
  // Above the veil, so that a page that never loads can be closed.
  buttons: { position: 'absolute', zIndex: 11, top: 5, right: 8, flexDirection: 'row', gap: 8 },
})
