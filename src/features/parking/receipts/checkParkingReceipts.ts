import { i18n } from '@/core/language/i18n'
import type { AppState } from '@/core/state'
import { getGiftRedemptionInfo } from '@/features/parking/rules/parkingGifts'
import type { ParkingGift } from '@/features/parking/service/memberCarParks'
import { parseTextInvoice } from '@/features/receipts/receiptMemory/parseTextInvoice'
import {
  createReceiptItemKey,
  PARKING_RECEIPT_IMAGE_ITEM_KEY,
  PARKING_RECEIPT_PAYMENT_SLIP_ITEM_KEY,
  panelKeys,
} from '@/features/receipts/receiptMemory/receiptKeys'
import type { ReceiptEntry } from '@/features/receipts/receiptMemory/receiptMemory'
import type { ReceiptPictures } from './parkingReceiptUploadActions'
import { noPanelErrors, type ReceiptPanel, type ReceiptPanelErrors } from './receiptPanel'

type UploadedImages = AppState['ParkingReceiptImageUpload']['imageData']

/** Amounts have one decimal place, and so must their sum: this removes rounding errors. */
export const sumAmounts = (amounts: readonly number[]) =>
  Math.round(amounts.reduce((sum, amount) => sum + amount, 0) * 10) / 10

function readPanel(panel: ReceiptPanel, place: number, images: UploadedImages) {
  const pathOf = (item: Parameters<typeof createReceiptItemKey>[1]) =>
    images[createReceiptItemKey(panelKeys[place]!, item)]?.path ?? null
  const { selectedShopId, invoiceAmountText, selectedReceiptImage, selectedPaymentSlipImage } =
    panel
  const amount = parseTextInvoice(invoiceAmountText) ?? 0
  const receiptPath = selectedReceiptImage && pathOf(PARKING_RECEIPT_IMAGE_ITEM_KEY)
  const slipPath = selectedPaymentSlipImage && pathOf(PARKING_RECEIPT_PAYMENT_SLIP_ITEM_KEY)
  const errors: ReceiptPanelErrors = {
    pickerShopErrorText:
      selectedShopId === null ? i18n.t('txt_parking_upload_receipt_please_select_shop') : null,
    invoiceAmountErrorText: amount === 0 ? i18n.t('txt_no_invoice_amount') : null,
    imageUploadErrorText: receiptPath ? null : i18n.t('txt_receipt_image_error'),
    imageUploadErrorPaymentSlipText: slipPath ? null : i18n.t('txt_epayslip_image_error'),
  }
  const faults = Object.values(errors).filter(Boolean).length
  const entry: ReceiptEntry = {
    shop: { shopId: selectedShopId! },
    amount,
    receiptTransactionImage: receiptPath,
    receiptElectronicTransactionImage: slipPath,
  }
  const pictures = { selectedReceiptImage, selectedPaymentSlipImage } as ReceiptPictures
  return {
    errors,
    isComplete: faults === 0,
    hasAllError: faults === Object.keys(errors).length,
    receipt: { entry, textAmount: invoiceAmountText, pictures },
  }
}

type EnteredReceipts = {
  panels: readonly ReceiptPanel[]
  images: UploadedImages
  orderedGifts: readonly ParkingGift[]
  termsConditionChecked: boolean
}

export function checkParkingReceipts({
  panels,
  images,
  orderedGifts,
  termsConditionChecked,
}: EnteredReceipts) {
  const read = panels.map((panel, place) => readPanel(panel, place, images))
  const complete = read.filter(({ isComplete }) => isComplete)
  const areUsable = complete.length > 0 && read.every(one => one.isComplete || one.hasAllError)
  const total = sumAmounts(read.map(({ receipt }) => receipt.entry.amount))
  const { giftId, carParkRedeemHours = 0 } = getGiftRedemptionInfo(orderedGifts, total)
  const tier = giftId === undefined ? null : { giftId, carParkRedeemHours }

  const noTier = tier
    ? null
    : { invoiceAmountErrorText: i18n.t('txt_parking_upload_min_spending_amount_msg') }
  const hasFault = !areUsable || !tier
  return {
    tier: hasFault || !termsConditionChecked ? null : tier,
    receipts: complete.map(({ receipt }) => receipt),
    errors: {
      termsAgreementErrorText: termsConditionChecked ? null : i18n.t('txt_agree_terms_conditions'),
      panels: read.map(({ errors }) => (hasFault ? { ...errors, ...noTier } : noPanelErrors)),
    },
  }
}

export type CheckedReceipts = ReturnType<typeof checkParkingReceipts>
