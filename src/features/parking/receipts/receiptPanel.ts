import type { MemberShop } from '@/core/member/memberReplies'

export type ReceiptPanel = {
  isExpanded: boolean
  selectedShopId: MemberShop['shopId'] | null
  invoiceAmountText: string
  selectedReceiptImage: string | null
  selectedPaymentSlipImage: string | null
}

export const emptyReceipt = {
  selectedShopId: null,
  invoiceAmountText: '',
  selectedReceiptImage: null,
  selectedPaymentSlipImage: null,
}

export type ReceiptPanelErrors = {
  pickerShopErrorText: string | null
  invoiceAmountErrorText: string | null
  imageUploadErrorText: string | null
  imageUploadErrorPaymentSlipText: string | null
}

export const noPanelErrors: ReceiptPanelErrors = {
  pickerShopErrorText: null,
  invoiceAmountErrorText: null,
  imageUploadErrorText: null,
  imageUploadErrorPaymentSlipText: null,
}
