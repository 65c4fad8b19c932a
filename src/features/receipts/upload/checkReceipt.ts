import { i18n } from '@/core/language/i18n'
import type { AppState } from '@/core/state'
import { NO_MALL_ID } from './noMall'
import type { PaymentMethod } from './paymentMethods'
import type { ReceiptValues } from './useReceiptFields'
import type { ReceiptPhotos } from './useReceiptPhotos'

type Photos = Pick<ReceiptPhotos, 'receipt' | 'slip'>
type Failures = Pick<
  AppState['memberReceiptImage'],
  'receiptTransactionImageResError' | 'receiptElectronicTransactionImageResError'
>

/** The error messages by field; empty if there is none. */
export const noReceiptErrors = { mall: '', shop: '', amount: '', receipt: '', slip: '' }
export type ReceiptErrors = typeof noReceiptErrors

function checkAmount({ amountText, shop }: ReceiptValues): string {
  const amount = Number(amountText)
  if (amount === 0) return i18n.t('txt_no_invoice_amount')
  return shop && !shop.isCinema && amount < 1 ? i18n.t('txt_min_spending_amount_msg') : ''
}

function checkReceiptPhoto({ receipt }: Photos, failures: Failures): string {
  if (receipt?.image) return ''
  const isRefused = Boolean(failures.receiptTransactionImageResError)
  return i18n.t(isRefused ? 'txt_receipt_image_error' : 'txt_upload_receipt_copy')
}

function checkSlipPhoto({ slip }: Photos, failures: Failures): string {
  if (slip?.image) return ''
  const isRefused = Boolean(failures.receiptElectronicTransactionImageResError)
  return i18n.t(isRefused ? 'txt_epayslip_image_error' : 'txt_upload_receipt_copy_payslip')
}

export function checkReceipt(
  values: ReceiptValues,
  photos: Photos,
  failures: Failures,
  method: PaymentMethod,
): ReceiptErrors {
  const { mall, shop, isMovieTicket } = values
  const hasMall = mall && mall.mallId !== NO_MALL_ID
  const needsSlip = !isMovieTicket && method.kind !== 'octopus'
  return {
    mall: hasMall ? '' : i18n.t('txt_upload_receipt_please_select_mall'),
    shop: shop ? '' : i18n.t('txt_upload_receipt_please_select_shop'),
    amount: checkAmount(values),
    receipt: checkReceiptPhoto(photos, failures),
    slip: needsSlip ? checkSlipPhoto(photos, failures) : '',
  }
}
