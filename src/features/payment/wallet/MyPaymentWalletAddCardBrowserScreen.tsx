import { useRef } from 'react'
import type { ScreenProps } from '@/core/navigation'
import {
  isCardAddCancelled,
  isCardAddedSuccessful,
} from '@/features/parking/member/memberParkingUtil'
import { CustomWebViewScreen } from '@/ui/browser/CustomWebViewScreen'
import { parseRecord } from '@/ui/browser/pageMessages'

declare module '@/core/navigation' {
  interface RouteParams {
    MyPaymentWalletAddCardBrowser: {
      title: string
      webUrl: string
      /** Goes on with the new card; else a page thanks for it. */
      completeCallback?: () => void
    }
  }
}

/** The gateway's own page, on which a member registers a card. */
export function MyPaymentWalletAddCardBrowserScreen({
  navigation,
  route,
}: ScreenProps<'MyPaymentWalletAddCardBrowser'>) {
  const { title, webUrl, completeCallback } = route.params
  // The page may stay open, and its buttons with it.
  const hasEnded = useRef(false)

  function handleMessage(text: string) {
    const result = parseRecord(text)?.result
    if (!result || hasEnded.current) return
    hasEnded.current = true
    // What follows takes the place of this page, which "back" would else show again.
    if (isCardAddCancelled(result)) navigation.goBack()
    else if (!isCardAddedSuccessful(result))
      navigation.popTo('MyPaymentWallet', { result: 'failed' })
    else if (completeCallback) completeCallback()
    else navigation.replace('MyPaymentWalletAddCardSuccess')
  }

  return (
    <CustomWebViewScreen
      title={title}
      webUrl={webUrl}
      onBack={navigation.goBack}
      onMessageEvent={handleMessage}
    />
  )
}
