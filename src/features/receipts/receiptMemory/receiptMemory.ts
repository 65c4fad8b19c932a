import dayjs from 'dayjs'
import { localDatabase } from '@/core/database/localDatabase'
import type { Records } from '@/core/database/records'
import type { MemberShop } from '@/core/member/memberReplies'
import { logFailure } from '@/core/reports/reportFailure'
import { toWholeNumber } from '@/core/values/fileValues'

/** A receipt as the member service takes it. */
export type ReceiptEntry = {
  shop: Pick<MemberShop, 'shopId'>
  amount: number
  /** "T" for a receipt that earns points. */
  type?: string
  /** The paths that the pictures got when they were uploaded. */
  receiptTransactionImage: string | null
  receiptElectronicTransactionImage: string | null
  paymentTypeId?: number
}

/** The addresses of the same pictures. */
export type ReceiptImageUrls = {
  receiptTransactionImageUrl?: string
  receiptElectronicTransactionImageUrl?: string
}

/** The malls whose receipts of the day are kept. */
const receiptMemoryMallIds = [12]

/** Today, as receipts have it. */
export const getReceiptUploadDate = () => dayjs().format('YYYY-MM-DD')

const findReceipts = (mallId: number, transDate: string): readonly Records['Receipt'][] => {
  const records = localDatabase.current().objects('UploadedReceiptData')
  return records.filter({ mallId, transDate })[0]?.receipts ?? []
}

/**
 * Keeps the receipts that a member has just sent in, so that the parking receipt form does not send them
 * a second time. It only ever asks for those of today.
 */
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
  /** What belongs to each receipt, at the same place. */
  selectedReceiptImages: readonly Image[]
  receiptTextInvoiceList: readonly string[]
}

type BonusPointRegistration<Image> = {
  bonusPointRegistrationReceiptList: ReceiptEntry[]
  bonusPointReceiptTextInvoiceList: string[]
  bonusPointSelectedReceiptImages: Image[]
}

/**
 * Those of the receipts that have brought no points today. Their pictures have to be uploaded once more.
 * An empty record where nothing is registered this way.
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

/** What the parking receipt form starts with, when the receipts are known. */
export const createPreFillReceiptInput = (
  receipts: readonly Pick<ReceiptEntry, 'shop'>[],
  amountTexts: readonly string[],
) =>
  receipts.map(({ shop }, place) => ({
    selectedShopId: shop.shopId,
    invoiceAmountText: amountTexts[place],
  }))
