import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { NavigationService } from '@/core/navigation'
import { FirebaseService } from '@/core/reports/analytics'
import { trackPageView } from '@/core/reports/tracking'
import { getAlertText, isSessionOver } from '@/core/requests/refusalText'
import { answered } from '@/core/runWorkers'
import { findLogin, getMemberId } from '@/core/session/session'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { useDialogs } from '@/ui/dialogs/dialogs'
import { EmptyView } from '@/ui/display/EmptyView'
import { PageSpinner } from '@/ui/display/Spinner'
import { TryAgain } from '@/ui/display/TryAgain'
import { rewardImages } from '@/ui/rewardImages'
import { colors } from '@/ui/theme'
import { receiptStatus, receiptStatusActions } from './receiptStatusActions'
import { ReceiptStatusList } from './ReceiptStatusList'

function trackVisit() {
  FirebaseService.logScreen('receipt')
  trackPageView('view_receipt_status')
  FirebaseService.logEvent('receipt', getMemberId())
}

export function ReceiptStatus() {
  const dispatch = useAppDispatch()
  const dialogs = useDialogs()
  const {
    receiptStatus: reply,
    isLoading,
    ...status
  } = useAppSelector(state => state.receiptStatus)
  // The page for an expired login is open already.
  const error = isSessionOver(status.error) ? null : status.error

  const load = useCallback(async () => {
    const loginToken = await findLogin()
    if (!loginToken) return NavigationService.navigate('LoginConfirm')
    trackVisit()
    const answer = await answered(dispatch(receiptStatusActions.receiptStatus(loginToken)))
    const text = receiptStatus.failed.match(answer) && getAlertText(answer.payload)
    if (text) void dialogs.alert(text, { title: i18n.t('txt_error') })
  }, [dialogs, dispatch])
  // Also after the return from the filter.
  useFocusEffect(useCallback(() => void load(), [load]))

  const retry = () => void load()
  function renderContent() {
    if (isLoading) return <PageSpinner />
    const transactions = reply?.content.memberSpendingTransactionList ?? []
    if (error && transactions.length === 0) return <TryAgain onRetry={retry} />
    if (!reply) return null
    if (transactions.length === 0) {
      return <EmptyView image="receipt" text={i18n.t('txt_no_receipt_msg')} />
    }
    const shown = transactions.filter(({ receiptList }) => receiptList.length > 0)
    return <ReceiptStatusList transactions={shown} error={error} onRefresh={retry} />
  }

  return (
    <View style={styles.ground}>
      <Image source={rewardImages.IMG_WHITE_BACKGROUND} style={styles.pattern} aria-hidden />
      {renderContent()}
    </View>
  )
}

const styles = StyleSheet.create({
  ground: { flex: 1, backgroundColor: colors.ground },
  pattern: { position: 'absolute', width: '100%', height: '100%' },
})
