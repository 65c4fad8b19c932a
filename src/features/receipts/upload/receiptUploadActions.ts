import { createAction } from '@reduxjs/toolkit'
import type {
  MemberMall,
  MemberShop,
  MemberShopCategory,
  RecognisedReceipt,
  UploadedImage,
} from '@/core/member/memberReplies'
import type { memberService } from '@/core/member/memberService'
import type { ResponseEnvelope } from '@/core/requests/request'
import type {
  ReceiptEntry,
  ReceiptImageUrls,
} from '@/features/receipts/receiptMemory/receiptMemory'

/** Loads the malls and shops where receipts earn points. The list of malls is the answer. */
export const mallAndShopInitList = createAction('GET_MALL_SHOP_INIT_LIST_REQUEST')

type MallList = { mallList: MemberMall[] }

export const mallList = {
  request: createAction('GET_MALL_LIST_REQUEST'),
  loaded: createAction<MallList>('GET_MALL_LIST_REQUEST_SUCCESS'),
  /** Also contains a list, so that the form can render its picker. */
  failed: createAction<MallList & { error: unknown }>('GET_MALL_LIST_REQUEST_ERROR'),
}

export const shopCategoryList = {
  request: createAction<number>('GET_SHOP_CATEGORY_LIST_REQUEST'),
  loaded: createAction<MemberShopCategory[]>('GET_SHOP_CATEGORY_LIST_REQUEST_SUCCESS'),
  failed: createAction<unknown>('GET_SHOP_CATEGORY_LIST_REQUEST_ERROR'),
}

export const shopList = {
  request: createAction(
    'GET_SHOP_LIST_REQUEST',
    (mallId: number, shopCategoryId: string | number | null = null) => ({
      payload: { mallId, shopCategoryId },
    }),
  ),
  loaded: createAction<MemberShop[]>('GET_SHOP_LIST_REQUEST_SUCCESS'),
  failed: createAction<unknown>('GET_SHOP_LIST_REQUEST_ERROR'),
}

/** A photo on the phone that is small enough to be uploaded. */
type Photo = { loginToken: string; uri?: string | null }

export const receiptUpload = {
  request: createAction<Photo, 'RECEIPT_UPLOAD_IMAGE_REQUEST'>('RECEIPT_UPLOAD_IMAGE_REQUEST'),
  loaded: createAction<UploadedImage>('RECEIPT_UPLOAD_IMAGE_REQUEST_SUCCESS'),
  failed: createAction<unknown>('RECEIPT_UPLOAD_IMAGE_REQUEST_ERROR'),
}

/** Uploads the photo of the payment slip, or of the payment app. */
export const paymentSlipUpload = {
  request: createAction<Photo, 'EPAYMENT_SLIP_UPLOAD_IMAGE_REQUEST'>(
    'EPAYMENT_SLIP_UPLOAD_IMAGE_REQUEST',
  ),
  loaded: createAction<UploadedImage>('EPAYMENT_SLIP_UPLOAD_IMAGE_REQUEST_SUCCESS'),
  failed: createAction<unknown>('EPAYMENT_SLIP_UPLOAD_IMAGE_REQUEST_ERROR'),
}

export type PictureUpload = typeof receiptUpload | typeof paymentSlipUpload

type RecognitionId = string | number
export type RecognitionJob = ResponseEnvelope<{ ocrId?: RecognitionId } | null>
export type RecognitionResult = ResponseEnvelope<RecognisedReceipt | null>

/** Lets the member service recognise an uploaded receipt. */
export const recognitionJob = {
  request: createAction(
    'RECEIPT_UPLOAD_IMAGE_OCR_REQUEST',
    (loginToken: string, receiptImagePath: string) => ({
      payload: { loginToken, receiptImagePath },
    }),
  ),
  loaded: createAction<RecognitionJob>('RECEIPT_UPLOAD_IMAGE_OCR_REQUEST_SUCCESS'),
  failed: createAction<unknown>('RECEIPT_UPLOAD_IMAGE_OCR_REQUEST_ERROR'),
}

export const recognitionResult = {
  request: createAction('RECEIPT_UPLOAD_IMAGE_OCR_RESULT_REQUEST', (ocrId: RecognitionId) => ({
    payload: { ocrId },
  })),
  loaded: createAction<RecognitionResult>('RECEIPT_UPLOAD_IMAGE_OCR_RESULT_REQUEST_SUCCESS'),
  failed: createAction<unknown>('RECEIPT_UPLOAD_IMAGE_OCR_RESULT_REQUEST_ERROR'),
}

export type ReceiptSpendingReply = Awaited<ReturnType<typeof memberService.uploadReceiptSpending>>

/** Sends in a receipt for points. The lists contain one entry for each receipt. */
export const receiptSpending = {
  request: createAction(
    'UPLOAD_RECEIPT_SPENDING_REQUEST',
    (
      loginToken: string,
      mallId: number,
      transDate: string,
      receiptList: readonly ReceiptEntry[],
      receiptImageUrls: readonly ReceiptImageUrls[],
      receiptTextInvoiceList: readonly string[],
    ) => ({
      payload: {
        loginToken,
        mallId,
        transDate,
        receiptList,
        receiptImageUrls,
        receiptTextInvoiceList,
      },
    }),
  ),
  loaded: createAction<ReceiptSpendingReply>('UPLOAD_RECEIPT_SPENDING_REQUEST_SUCCESS'),
  failed: createAction<unknown>('UPLOAD_RECEIPT_SPENDING_REQUEST_ERROR'),
  /** The login has expired, and the page for that is open already. */
  loggedOut: createAction<ReceiptSpendingReply>('UPLOAD_RECEIPT_SPENDING_MEMBER_INVALIED'),
}

export const receiptUploadActions = {
  getMallAndShopInitList: mallAndShopInitList,
  getMallList: mallList.request,
  getShopCategoryList: shopCategoryList.request,
  getShopList: shopList.request,
  receiptImageUploadInit: createAction('RECEIPT_EPAYMENT_UPLOAD_IMAGE_INIT_REQUEST'),
  postImageUpload: (
    type: PictureUpload['request']['type'],
    loginToken: string,
    uri: string | null,
  ) => ({ type, payload: { loginToken, uri } }),
  fetchGetOCRId: recognitionJob.request,
  fetchGetOCRResult: recognitionResult.request,
  uploadReceiptSpendingInit: createAction('UPLOAD_RECEIPT_SPENDING_INIT'),
  postUploadReceiptSpending: receiptSpending.request,
}
