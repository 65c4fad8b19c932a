import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { urls } from '@/core/requests/urls'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { Spinner } from '@/ui/display/Spinner'
import { FormScroll } from '@/ui/fields/FormScroll'
import { colors } from '@/ui/theme'
import { AutoHeightWebView } from '../pieces/AutoHeightWebView'
import type { CarparkOrigin } from './receiptFormParams'
import { receiptUploadActions } from './receiptUploadActions'

type UploadReceiptProps = CarparkOrigin & {
  /** Leaves for the home page. */
  leftNavButtonCallback: () => void
  /** Shows another tab of the screen: 1 is the status of the receipts. */
  receiptPageHandler: (tab: number) => void
}

/** The form on which members send in a receipt for points. */
export function UploadReceipt(_props: UploadReceiptProps) {
  const dispatch = useAppDispatch()
  const vipLanguage = useAppSelector(({ settings }) => settings.vipLanguage)
  const isLoading = useAppSelector(({ memberShopListInfo }) => memberShopListInfo.isLoading)
  useEffect(() => void dispatch(receiptUploadActions.getMallAndShopInitList()), [dispatch])

  if (isLoading) {
    return (
      <View style={styles.loading}>
        <Spinner />
      </View>
    )
  }
  return (
    <FormScroll style={styles.ground}>
      <AutoHeightWebView
        label={i18n.t('txt_upload_receipt')}
        source={{ uri: urls.getUploadReceiptOnScreenTermsAndConditionUrl(vipLanguage) }}
      />
    </FormScroll>
  )
}

const styles = StyleSheet.create({
  loading: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  ground: { flex: 1, backgroundColor: colors.ground },
})
