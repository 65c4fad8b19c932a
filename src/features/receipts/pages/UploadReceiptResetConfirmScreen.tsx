import { StyleSheet } from 'react-native'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { networkDialog } from '@/core/requests/networkAlerts'
import { answered } from '@/core/runWorkers'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { useSingleRun } from '@/core/useSingleRun'
import { whenInFront } from '@/core/whenInFront'
import { network } from '@/platform/network'
import { Button } from '@/ui/display/Button'
import { ListSpinner } from '@/ui/display/Spinner'
import { ResultPage } from '@/ui/results/ResultPage'
import { receiptUploadActions } from '../upload/receiptUploadActions'

declare module '@/core/navigation' {
  interface RouteParams {
    /** The form's photos, which are returned if the member keeps them. */
    UploadReceiptResetConfirm: {
      receiptImageUri: string | null
      paymentSlipImageUri: string | null
    }
  }
}

export function UploadReceiptResetConfirmScreen({
  navigation,
  route: { params },
}: ScreenProps<'UploadReceiptResetConfirm'>) {
  const dispatch = useAppDispatch()
  const isLoading = useAppSelector(state => state.memberShopListInfo.isLoading)

  const [reset] = useSingleRun(async () => {
    if (!(await network.isOnline())) return networkDialog()
    await answered(dispatch(receiptUploadActions.getMallAndShopInitList()))
    await whenInFront(navigation)
    navigation.navigate('Receipt', {
      shouldResetInput: { shouldResetInputArg: true },
      receiptImageUri: null,
      paymentSlipImageUri: null,
    })
  })

  function keep() {
    const { receiptImageUri, paymentSlipImageUri } = params
    const shouldResetInput = { shouldResetInputArg: false }
    navigation.navigate('Receipt', { shouldResetInput, receiptImageUri, paymentSlipImageUri })
  }

  return (
    <ResultPage text={i18n.t('txt_confirm_reset')} onClose={keep}>
      {isLoading ? (
        <ListSpinner />
      ) : (
        <Button
          label={i18n.t('txt_ok')}
          kind="dark"
          onPress={() => void reset()}
          style={styles.button}
        />
      )}
    </ResultPage>
  )
}

const styles = StyleSheet.create({ button: { width: '50%', alignSelf: 'center', marginTop: 24 } })
