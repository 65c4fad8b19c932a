import { useState } from 'react'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { trackClick } from '@/core/reports/tracking'
import { ScreenContainer } from '@/ui/headers/SafeArea'
import { SegmentHeader } from '@/ui/headers/SegmentHeader'
import { useBackKey } from '@/ui/headers/useBackKey'
import { ReceiptStatus } from './status/ReceiptStatus'
import type { CarparkOrigin, ReceiptFormSignals } from './upload/receiptFormParams'
import { UploadReceipt } from './upload/UploadReceipt'

declare module '@/core/navigation' {
  interface RouteParams {
    Receipt: (CarparkOrigin & ReceiptFormSignals) | undefined
  }
}

const STATUS_TAB = 1

export function ReceiptScreen({ navigation, route: { params } }: ScreenProps<'Receipt'>) {
  const [selectedIndex, setSelectedIndex] = useState(0)
  const leave = () => navigation.goBack()
  useBackKey(leave)

  function select(index: number) {
    setSelectedIndex(index)
    if (index === STATUS_TAB) trackClick('receipt_status_click')
  }

  return (
    <ScreenContainer>
      <SegmentHeader
        values={[i18n.t('txt_upload_receipt'), i18n.t('txt_receipt_status')]}
        selectedIndex={selectedIndex}
        onChange={select}
        onPressLeftNav={leave}
        customWidth={50}
      />
      {selectedIndex === STATUS_TAB ? (
        <ReceiptStatus />
      ) : (
        <UploadReceipt
          leftNavButtonCallback={leave}
          receiptPageHandler={select}
          fromCarpark={params?.fromCarpark}
          carparkMallName={params?.carparkMallName}
          carparkMallId={params?.carparkMallId}
        />
      )}
    </ScreenContainer>
  )
}
