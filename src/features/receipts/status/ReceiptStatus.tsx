import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { i18n } from '@/core/language/i18n'
import { NavigationService } from '@/core/navigation'
import { FirebaseService } from '@/core/reports/analytics'
import { trackPageView } from '@/core/reports/tracking'
import { getAlertText, isSessionOver } from '@/core/requests/refusalText'
import { answered } from '@/core/runWorkers'
import { getMemberId, getUserLogin } from '@/core/session/session'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { useDialogs } from '@/ui/dialogs/dialogs'
import { EmptyView } from '@/ui/display/EmptyView'
import { ListSpinner } from '@/ui/display/Spinner'
import { TryAgain } from '@/ui/display/TryAgain'
import { receiptStatus, receiptStatusActions } from './receiptStatusActions'
import { ReceiptStatusList } from './ReceiptStatusList'

function trackVisit() {
  FirebaseService.logScreen('receipt')
  trackPageView('view_receipt_status')
  FirebaseService.logEvent('receipt', getMemberId())
}

/** What became of the receipts that the member has sent in. */
export function ReceiptStatus() {
  const dispatch = useAppDispatch()
  const dialogs = useDialogs()
  const { receiptStatus: reply, isLoading, error } = useAppSelector(state => state.receiptStatus)

  const load = useCallback(async () => {
    const loginToken = await getUserLogin().catch(() => null)
    if (!loginToken) return NavigationService.navigate('LoginConfirm')
    trackVisit()
    const answer = await answered(dispatch(receiptStatusActions.receiptStatus(loginToken)))
    const text = receiptStatus.failed.match(answer) && getAlertText(answer.payload)
    if (text) void dialogs.alert(text, { title: i18n.t('txt_error') })
  }, [dialogs, dispatch])
  // Coming back from the filter shows what it leaves.
  useFocusEffect(useCallback(() => void load(), [load]))

  const retry = () => void load()
  if (isLoading) return <ListSpinner />
  if (error && !isSessionOver(error)) return <TryAgain onRetry={retry} />
  const transactions = reply?.content?.memberSpendingTransactionList
  if (!transactions) return null
  if (transactions.length === 0) {
    return <EmptyView image="receipt" text={i18n.t('txt_no_receipt_msg')} />
  }
  const shown = transactions.filter(({ receiptList }) => receiptList.length > 0)
  return <ReceiptStatusList transactions={shown} onRefresh={retry} />
}
