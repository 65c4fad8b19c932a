import { StyleSheet } from 'react-native'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { requireConnection } from '@/core/requests/requireConnection'
import { answered } from '@/core/runWorkers'
import { useAppDispatch } from '@/core/state'
import { useSingleRun } from '@/core/useSingleRun'
import type {
  ReceiptEntry,
  ReceiptImageUrls,
} from '@/features/receipts/receiptMemory/receiptMemory'
import { Button } from '@/ui/display/Button'
import { LoadingOverlay } from '@/ui/overlays/LoadingOverlay'
import { ResultPage } from '@/ui/results/ResultPage'
import { receiptUploadActions } from '../upload/receiptUploadActions'

declare module '@/core/navigation' {
  interface RouteParams {
    UploadReceiptAmountConfirm: {
      loginToken: string
      selectedMall: number
      /** YYYY-MM-DD. */
      selectedDateText: string
      receiptItem: readonly ReceiptEntry[]
      receiptImageUrls: readonly ReceiptImageUrls[]
      receiptTextInvoiceList: readonly string[]
    }
  }
}

/** Asks for confirmation if only a part of a receipt's amount earns points. */
export function UploadReceiptAmountConfirmScreen({
  navigation,
  route: { params },
}: ScreenProps<'UploadReceiptAmountConfirm'>) {
  const dispatch = useAppDispatch()

  // The form below this page waits for the answer, and opens the next page.
  const [proceed, isSending] = useSingleRun(async () => {
    if (!(await requireConnection())) return
    const request = receiptUploadActions.postUploadReceiptSpending(
      params.loginToken,
      params.selectedMall,
      params.selectedDateText,
      params.receiptItem,
      params.receiptImageUrls,
      params.receiptTextInvoiceList,
    )
    await answered(dispatch(request))
  })

  return (
    <ResultPage
      text={i18n.t('txt_max_spending_amount_valid_msg')}
      onClose={() =>
        navigation.navigate('Receipt', { shouldResetInput: { shouldResetInputArg: true } })
      }
    >
      <Button
        label={i18n.t('txt_proceed').toUpperCase()}
        kind="dark"
        onPress={() => void proceed()}
        style={styles.button}
      />
      <LoadingOverlay isVisible={isSending} mayBeLeft />
    </ResultPage>
  )
}

const styles = StyleSheet.create({ button: { width: '50%', alignSelf: 'center', marginTop: 24 } })
