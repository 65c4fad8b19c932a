import { randomUUID } from 'node:crypto'
import { fieldsOf, isFile, numberOf, textOf } from '../../core/bodies'
import type { Context } from '../../core/context'
import type { MemberCall } from '../../core/languageRoutes'
import { refusals } from '../../core/replies'
import { toServiceDate } from '../../world/dates'
import { findMall } from '../../world/malls'
import { storesOf } from '../../world/stores'
import { pickText, type ServiceLanguage } from '../../world/texts'
import type { Receipt } from '../../world/world'
import type { MemberRoutes } from './routes'

const UPLOADS = '/member-uploads'

/** Receipts: their pictures, what is read from them, and the list of those sent in. */
export function addReceipts(routes: MemberRoutes, context: Context): void {
  routes.signed('/upload', ({ request }) => {
    const file = fieldsOf(request)['files[]']
    if (!isFile(file) || !/^image\/(jpeg|png)$/.test(file.mimetype)) return refusals.badInput
    const path = `${UPLOADS}/${randomUUID()}`
    context.world.uploads.set(path, file)
    return [{ path, url: context.origin(request) + path }]
  })

  routes.signed('/ocr/upload', ({ fields }) => {
    const path = textOf(fields, 'receiptImagePath')
    return context.world.uploads.has(path) ? { ocrId: path.split('/').pop() } : refusals.notFound
  })

  // The picture is not read: a stand-in's receipt was always written today at Solane Place.
  routes.open('/ocr/result', ({ fields }) => {
    const ocrId = textOf(fields, 'ocrId')
    if (!context.world.uploads.has(`${UPLOADS}/${ocrId}`)) return refusals.notFound
    return { ocrId, mallId: 5, shopId: 5001, receiptDate: toServiceDate(), retryFlag: false }
  })

  routes.signed('/spending/receiptupload', call => {
    const receipt = readReceipt(call)
    if (!receipt) return refusals.badInput
    context.world.receipts.unshift(receipt)
    return null
  })

  routes.signed('/member/transactionhistory', ({ fields, language, member, request }) => {
    const mallId = numberOf(fields, 'mallId')
    const today = toServiceDate().slice(0, 10)
    const receipts = context.world.receipts.filter(
      receipt =>
        receipt.memberId === member.memberId &&
        (mallId === null || receipt.mallId === mallId) &&
        (fields.todayOnly !== true || receipt.createDate.startsWith(today)),
    )
    const count = numberOf(fields, 'numberOfLastRecord') ?? 100
    const origin = context.origin(request)
    const list = receipts.slice(0, count).map(receipt => toTransaction(receipt, language, origin))
    return { memberSpendingTransactionList: list }
  })
}

function readReceipt({ fields, member }: MemberCall): Receipt | null {
  const mall = findMall(numberOf(fields, 'mallId'))
  const list: unknown = fields.receiptList
  if (!mall || !Array.isArray(list) || list.length === 0) return null
  const parts = list.map((part: unknown) => fieldsOf({ body: part }))
  const amounts = parts.map(part => Number(textOf(part, 'amount')))
  if (!amounts.every(amount => amount > 0 && Number.isFinite(amount))) return null
  return {
    spendingTransactionId: Date.now(),
    memberId: member.memberId,
    mallId: mall.id,
    createDate: toServiceDate(),
    transactionDate: textOf(fields, 'transactionDate'),
    shopIds: parts.map(({ shop }) => numberOf(fieldsOf({ body: shop }), 'shopId') ?? 0),
    amount: amounts.reduce((sum, amount) => sum + amount, 0),
  }
}

function toTransaction(receipt: Receipt, language: ServiceLanguage, origin: string) {
  const mall = findMall(receipt.mallId)
  const stores = storesOf(receipt.mallId)
  return {
    spendingTransactionId: receipt.spendingTransactionId,
    status: 'W',
    amount: receipt.amount,
    createDate: receipt.createDate,
    approvalDate: '',
    earnedPoints: 0,
    approvedReason: '',
    rejectReason: '',
    rejectReasonName: '',
    receiptList: receipt.shopIds.map(shopId => {
      const store = stores.find(({ id }) => id === shopId)
      return {
        shopName: store ? pickText(store.brand.name, language) : '',
        receiptDate: receipt.transactionDate,
        createDate: receipt.createDate,
        mallLogo: mall ? `${origin}/pictures/malls/${mall.key}-logo.png?w=200` : '',
        amount: receipt.amount,
      }
    }),
  }
}
