import { i18n } from '@/core/language/i18n'
import type { AppState } from '@/core/state'
import { NO_MALL_ID } from './noMall'
import type { PaymentMethod } from './paymentMethods'
import type { ReceiptValues } from './useReceiptFields'

type Images = AppState['memberReceiptImage']

/** By what they stand under. An empty text is none. */
export const noReceiptErrors = { mall: '', shop: '', amount: '', receipt: '', slip: '' }
export type ReceiptErrors = typeof noReceiptErrors

function checkAmount({ amountText, shop }: ReceiptValues): string {
  const amount = Number(amountText)
  if (amount === 0) return i18n.t('txt_no_invoice_amount')
  return shop && !shop.isCinema && amount < 1 ? i18n.t('txt_min_spending_amount_msg') : ''
}

function checkReceiptPhoto(images: Images): string {
  if (images.receiptTransactionImageResError) return i18n.t('txt_receipt_image_error')
  return images.receiptTransactionImageInfo ? '' : i18n.t('txt_upload_receipt_copy')
}

function checkSlipPhoto(images: Images): string {
  if (images.receiptElectronicTransactionImageResError) return i18n.t('txt_epayslip_image_error')
  return images.receiptElectronicTransactionImageInfo
    ? ''
    : i18n.t('txt_upload_receipt_copy_payslip')
}

/** What keeps a receipt from being sent in. */
export function checkReceipt(
  values: ReceiptValues,
  images: Images,
  method: PaymentMethod,
): ReceiptErrors {
  const { mall, shop, isMovieTicket } = values
  const hasMall = mall && mall.mallId !== NO_MALL_ID
  const needsSlip = !isMovieTicket && method.kind !== 'octopus'
  return {
    mall: hasMall ? '' : i18n.t('txt_upload_receipt_please_select_mall'),
    shop: shop ? '' : i18n.t('txt_upload_receipt_please_select_shop'),
    amount: checkAmount(values),
    receipt: checkReceiptPhoto(images),
    slip: needsSlip ? checkSlipPhoto(images) : '',
  }
}
