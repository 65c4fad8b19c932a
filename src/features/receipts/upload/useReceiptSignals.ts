import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'
import type { ParamList, ScreenProps } from '@/core/navigation'
import type { ReceiptFormSignals } from './receiptFormParams'

type Handlers = {
  onCapture: (uri: string) => void
  onNothingCaptured: () => void
  onRestart: () => void
  onShowStatus: () => void
  /** Clears the form without asking for a photo. */
  onClear: () => void
  onPhotos: (receipt?: string | null, slip?: string | null) => void
}

export function useReceiptSignals(handlers: Handlers) {
  const navigation = useNavigation<ScreenProps<'Receipt'>['navigation']>()
  const signals: ReceiptFormSignals = useRoute<RouteProp<ParamList, 'Receipt'>>().params ?? {}
  const { capturedImage, popUpDialogAndParams, shouldRestartPage } = signals
  const { redirectReceiptStatus, shouldResetInput } = signals

  const follow = useEffectEvent(() => {
    if (shouldRestartPage) {
      navigation.setParams({ shouldRestartPage: undefined })
      handlers.onRestart()
    }
    if (redirectReceiptStatus) {
      navigation.setParams({ redirectReceiptStatus: undefined })
      handlers.onShowStatus()
    }
    if (shouldResetInput) {
      navigation.setParams({ shouldResetInput: undefined })
      if (shouldResetInput.shouldResetInputArg) handlers.onClear()
      else handlers.onPhotos(signals.receiptImageUri, signals.paymentSlipImageUri)
    }
    if (popUpDialogAndParams) {
      navigation.setParams({ popUpDialogAndParams: undefined })
      handlers.onNothingCaptured()
    }
    if (capturedImage) {
      navigation.setParams({ capturedImage: null })
      handlers.onCapture(capturedImage)
    }
  })
  useEffect(
    () => follow(),
    [
      capturedImage,
      popUpDialogAndParams,
      shouldRestartPage,
      redirectReceiptStatus,
      shouldResetInput,
    ],
  )
}
