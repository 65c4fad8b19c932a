import { redirectToHomePage } from '@/core/homePage'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { TitledScreen } from '@/ui/headers/TitledScreen'
import type { CarparkOrigin, ReceiptFormSignals } from './upload/receiptFormParams'
import { UploadReceipt } from './upload/UploadReceipt'

declare module '@/core/navigation' {
  interface RouteParams {
    Receipt: (CarparkOrigin & ReceiptFormSignals) | undefined
  }
}

export function ReceiptScreen({ navigation, route: { params } }: ScreenProps<'Receipt'>) {
  const leave = () => redirectToHomePage(navigation)
  return (
    <TitledScreen title={i18n.t('txt_upload_receipt')} onBack={leave}>
      <UploadReceipt
        leftNavButtonCallback={leave}
        receiptPageHandler={() => {}}
        fromCarpark={params?.fromCarpark}
        carparkMallName={params?.carparkMallName}
        carparkMallId={params?.carparkMallId}
      />
    </TitledScreen>
  )
}
