// The form for parking receipts has two panels, each with pictures of a receipt and its payment slip.

export const PARKING_RECEIPT_FIRST_ITEM_KEY = 'Receipt1'
export const PARKING_RECEIPT_SECOND_ITEM_KEY = 'Receipt2'
export const PARKING_RECEIPT_IMAGE_ITEM_KEY = 'receiptImage'
export const PARKING_RECEIPT_PAYMENT_SLIP_ITEM_KEY = 'paymentSlipImage'

export const panelKeys = [PARKING_RECEIPT_FIRST_ITEM_KEY, PARKING_RECEIPT_SECOND_ITEM_KEY] as const

export type ReceiptPanelKey = (typeof panelKeys)[number]
export type ReceiptPictureKey =
  typeof PARKING_RECEIPT_IMAGE_ITEM_KEY | typeof PARKING_RECEIPT_PAYMENT_SLIP_ITEM_KEY
type ReceiptItemKey = `${ReceiptPanelKey}_${ReceiptPictureKey}`

export const createReceiptItemKey = (
  panelKey: ReceiptPanelKey,
  itemKey: ReceiptPictureKey,
): ReceiptItemKey => `${panelKey}_${itemKey}`

export function getReceiptItemIndex(panelKey: string): number | undefined {
  const index = panelKeys.findIndex(key => key === panelKey)
  return index < 0 ? undefined : index
}
