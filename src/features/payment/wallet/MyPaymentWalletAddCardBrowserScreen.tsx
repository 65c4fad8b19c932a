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
      /** Called after the card was added; by default a page with thanks opens. */
      completeCallback?: () => void
    }
  }
}

export function MyPaymentWalletAddCardBrowserScreen({
  navigation,
  route,
}: ScreenProps<'MyPaymentWalletAddCardBrowser'>) {
  const { title, webUrl, completeCallback } = route.params
  // The page may stay open after its result, and its buttons still work.
  const hasEnded = useRef(false)

  function handleMessage(text: string) {
    // The gateway posts a number or its text.
    const result = Number(parseRecord(text)?.result ?? 0)
    if (result === 0 || hasEnded.current) return
    hasEnded.current = true
    // The next page replaces this one, so that "back" does not lead to it.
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
