import { useEffect } from 'react'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { FirebaseService } from '@/core/reports/analytics'
import { trackClick, trackPageView } from '@/core/reports/tracking'
import { getMemberId } from '@/core/session/session'
import { Button } from '@/ui/display/Button'
import { ResultPage } from '@/ui/results/ResultPage'
import { ThankYouButtons } from './ThankYouButtons'

declare module '@/core/navigation' {
  interface RouteParams {
    UploadReceiptThankYou: undefined
  }
}

export function UploadReceiptThankYouScreen({ navigation }: ScreenProps<'UploadReceiptThankYou'>) {
  useEffect(() => trackPageView('successful_upload'), [])

  function viewStatus() {
    FirebaseService.logEvent('uploadthank_viewreceipt', getMemberId())
    trackClick('receipt_thanks_view_click')
    navigation.navigate('Receipt', { redirectReceiptStatus: true })
  }

  function uploadNext() {
    FirebaseService.logEvent('uploadthank_uploadnext', getMemberId())
    trackClick('receipt_thanks_next_click')
    navigation.navigate('Receipt', { shouldRestartPage: true })
  }

  return (
    <ResultPage
      title={i18n.t('txt_reciept_upload_success')}
      outcome="success"
      text={i18n.t('txt_reciept_upload_thank_you_message')}
      buttons={
        <ThankYouButtons>
          <Button label={i18n.t('txt_upload_view_status')} onPress={viewStatus} />
          <Button
            label={i18n.t('txt_upload_another_receipt')}
            kind="outline"
            onPress={uploadNext}
          />
        </ThankYouButtons>
      }
    />
  )
}
