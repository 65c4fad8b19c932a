import dayjs from 'dayjs'
import { localDatabase } from '@/core/database/localDatabase'
import type { Records } from '@/core/database/records'
import type { MemberShop } from '@/core/member/memberReplies'
import { logFailure } from '@/core/reports/reportFailure'
import { toWholeNumber } from '@/core/values/fileValues'

/** A receipt in the format of the member service. */
export type ReceiptEntry = {
  shop: Pick<MemberShop, 'shopId'>
  amount: number
  /** "T" for a receipt that earns points. */
  type?: string
  /** The paths of the uploaded pictures. */
  receiptTransactionImage: string | null
  receiptElectronicTransactionImage: string | null
  paymentTypeId?: number
}

/** The addresses of the same pictures. */
export type ReceiptImageUrls = {
  receiptTransactionImageUrl?: string
  receiptElectronicTransactionImageUrl?: string
}

/** The malls whose receipts are stored for the day. */
const receiptMemoryMallIds = [12]

export const getReceiptUploadDate = () => dayjs().format('YYYY-MM-DD')

const findReceipts = (mallId: number, transDate: string): readonly Records['Receipt'][] => {
  const records = localDatabase.current().objects('UploadedReceiptData')
  return records.filter({ mallId, transDate })[0]?.receipts ?? []
}

/** Keeps today's receipts, so that the form for parking receipts does not send them again. */
export function saveUploadedReceipts(
  mallId: number,
  transDate: string,
  receiptList: readonly ReceiptEntry[],
  receiptImageUrls: readonly ReceiptImageUrls[],
  receiptTextInvoiceList: readonly string[],
): void {
  const isKept = receiptMemoryMallIds.includes(mallId) && transDate === getReceiptUploadDate()
  if (!isKept || receiptList.length === 0) return
  const added = receiptList.map((receipt, place) => ({
    amount: receipt.amount,
    textAmount: receiptTextInvoiceList[place] ?? '',
    shopId: toWholeNumber(receipt.shop.shopId),
    receiptTransactionImage: receipt.receiptTransactionImage ?? '',
    receiptElectronicTransactionImage: receipt.receiptElectronicTransactionImage ?? '',
    receiptTransactionImageUrl: receiptImageUrls[place]?.receiptTransactionImageUrl ?? '',
    receiptElectronicTransactionImageUrl:
      receiptImageUrls[place]?.receiptElectronicTransactionImageUrl ?? '',
  }))
  try {
    const database = localDatabase.current()
    database.write(() => {
      const receipts = [...findReceipts(mallId, transDate), ...added]
      const records = database.objects('UploadedReceiptData')
      records.filter(record => record.transDate !== transDate).delete()
      database.upsert('UploadedReceiptData', { mallId, transDate, receipts, isDeleted: false })
    })
  } catch (error) {
    logFailure('The receipts of today were not kept')(error)
  }
}

type Sent<Image> = {
  mallId: number
  transactionDate: string
  receiptList: readonly ReceiptEntry[]
  /** The lists have the same order as the receipts. */
  selectedReceiptImages: readonly Image[]
  receiptTextInvoiceList: readonly string[]
}

type BonusPointRegistration<Image> = {
  bonusPointRegistrationReceiptList: ReceiptEntry[]
  bonusPointReceiptTextInvoiceList: string[]
  bonusPointSelectedReceiptImages: Image[]
}

/**
 * The receipts that have earned no points today. Their pictures have to be uploaded again. An empty object
 * for malls without this registration.
 */
export function getReceiptListForBonusPointRegistration<Image>({
  mallId,
  transactionDate,
  receiptList,
  selectedReceiptImages,
  receiptTextInvoiceList,
}: Sent<Image>): Partial<BonusPointRegistration<Image>> {
  if (!receiptMemoryMallIds.includes(mallId) || receiptList.length === 0) return {}
  const known = findReceipts(mallId, transactionDate)
  const isNew = ({ amount, shop }: ReceiptEntry) =>
    !known.some(
      receipt => receipt.amount === amount && receipt.shopId === toWholeNumber(shop.shopId),
    )
  const places = [...receiptList.keys()].filter(place => isNew(receiptList[place]!))
  return {
    bonusPointRegistrationReceiptList: places.map(place => ({
      type: 'S',
      ...receiptList[place]!,
      receiptTransactionImage: null,
      receiptElectronicTransactionImage: null,
    })),
    bonusPointReceiptTextInvoiceList: places.map(place => receiptTextInvoiceList[place]!),
    bonusPointSelectedReceiptImages: places.map(place => selectedReceiptImages[place]!),
  }
}

/** The initial values of the form for parking receipts, if the receipts are known. */
export const createPreFillReceiptInput = (
  receipts: readonly Pick<ReceiptEntry, 'shop'>[],
  amountTexts: readonly string[],
) =>
  receipts.map(({ shop }, place) => ({
    selectedShopId: shop.shopId,
    invoiceAmountText: amountTexts[place],
  }))
