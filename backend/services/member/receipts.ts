/*
 * Takes receipts from the picture to the finished list. An upload is kept in the world under a
 * random path, the recognition accepts that path and notes its start time, and the result is
 * withheld until enough time has passed. Sending a receipt is a separate step: it is checked here,
 * handed to the world and later read back from there for the list. The handlers share their state
 * through context.world alone, so a picture has to be uploaded before it can be recognised.
 */
import { randomUUID } from 'node:crypto'
import { fieldsOf, isFile, numberOf, textOf } from '../../core/bodies'
import type { Context } from '../../core/context'
import type { MemberCall } from '../../core/languageRoutes'
import { refusals } from '../../core/replies'
import { toServiceDate } from '../../world/dates'
import { cinemaOf } from '../../world/films'
import { findMall } from '../../world/malls'
import { amountOf, sendReceipt, type Receipt } from '../../world/receipts'
import { storesOf } from '../../world/stores'
import { pickText, type ServiceLanguage } from '../../world/texts'
import type { MemberRoutes } from './routes'

const UPLOADS = '/member-uploads'

/** The time to recognise a picture. */
const READING_MS = 2500

/** Receipts: uploading and recognising their pictures, sending them in, and their list. */
export function addReceipts(routes: MemberRoutes, context: Context): void {
  routes.signed('/upload', ({ request }) => {
    // The brackets are part of the field's name in the form.
    const file = fieldsOf(request)['files[]']
    if (!isFile(file) || !/^image\/(jpeg|png)$/.test(file.mimetype)) return refusals.badInput
    const path = `${UPLOADS}/${randomUUID()}`
    context.world.uploads.set(path, file)
    return [{ path, url: context.origin(request) + path }]
  })

  routes.signed('/ocr/upload', ({ fields }) => {
    const { uploads, readings } = context.world
    // The key is the bare path from the upload's reply, not its url with the origin.
    if (!uploads.has(textOf(fields, 'receiptImagePath'))) return refusals.notFound
    const ocrId = randomUUID()
    // Just the start time is stored; the result is worked out from it when somebody asks.
    readings.set(ocrId, Date.now())
    return { ocrId }
  })

  // The picture is not really read: the result is always a receipt from today at Solane Place.
  routes.open('/ocr/result', ({ fields }) => {
    const ocrId = textOf(fields, 'ocrId')
    const startedAt = context.world.readings.get(ocrId)
    if (startedAt === undefined) return refusals.notFound
    // An empty object means "not yet": after 2499 ms it is still returned, from 2500 ms on the
    // result is. The entry stays in the map, so the result can be asked for again.
    if (Date.now() - startedAt < READING_MS) return {}
    return { ocrId, mallId: 5, shopId: 5001, receiptDate: toServiceDate(), retryFlag: false }
  })

  routes.signed('/spending/receiptupload', call => {
    const receipt = readReceipt(call)
    if (!receipt) return refusals.badInput
    const { spendingTransactionId } = sendReceipt(context.world, receipt)
    return { submittedTransactionId: spendingTransactionId }
  })

  routes.signed('/member/transactionhistory', ({ fields, language, member, request }) => {
    // Null means that no mall was asked for, and then the receipts of all malls are listed.
    const mallId = numberOf(fields, 'mallId')
    // The first ten characters are the day, which is compared with the start of each receipt's
    // createDate. Both must therefore keep the same date format.
    const today = toServiceDate().slice(0, 10)
    const receipts = context.world.receipts.filter(
      receipt =>
        receipt.memberId === member.memberId &&
        (mallId === null || receipt.mallId === mallId) &&
        (fields.todayOnly !== true || receipt.createDate.startsWith(today)),
    )
    // The limit is applied after the filters, so it counts matching receipts. The list keeps the
    // order of the world, which has the newest first.
    const count = numberOf(fields, 'numberOfLastRecord') ?? 100
    const origin = context.origin(request)
    const list = receipts.slice(0, count).map(receipt => toTransaction(receipt, language, origin))
    return { memberSpendingTransactionList: list }
  })
}

/** The receipt in the request; null if it is invalid. */
function readReceipt({ fields, member }: MemberCall) {
  const mall = findMall(numberOf(fields, 'mallId'))
  const transactionDate = textOf(fields, 'transactionDate')
  const list: unknown = fields.receiptList
  const isDay = /^\d{4}-\d\d-\d\d$/.test(transactionDate)
  if (!mall || !isDay || !Array.isArray(list) || list.length === 0) return null
  const parts = list.map((entry: unknown) => {
    // Wrapping an entry as a body lets the same reader serve nested objects.
    const part = fieldsOf({ body: entry })
    const shopId = numberOf(fieldsOf({ body: part.shop }), 'shopId') ?? 0
    // An empty text becomes 0 and a word becomes NaN. Both fail the check below, as does Infinity,
    // and a single bad part refuses the whole receipt.
    return { shopId, amount: Number(textOf(part, 'amount')) }
  })
  const isGood = parts.every(({ amount }) => amount > 0 && Number.isFinite(amount))
  return isGood ? { memberId: member.memberId, mallId: mall.id, transactionDate, parts } : null
}

function toTransaction(receipt: Receipt, language: ServiceLanguage, origin: string) {
  const { status, createDate, decisionDate = '' } = receipt
  const mall = findMall(receipt.mallId)
  const stores = storesOf(receipt.mallId)
  // There is one reason for either decision; the status selects the field that shows it. A waiting
  // receipt, 'W', leaves all of them empty.
  const reason = receipt.reason ? pickText(receipt.reason, language) : ''
  return {
    spendingTransactionId: receipt.spendingTransactionId,
    status,
    amount: amountOf(receipt),
    createDate,
    approvalDate: decisionDate,
    earnedPoints: receipt.earnedPoints,
    approvedReason: status === 'A' ? reason : '',
    rejectReason: status === 'R' ? reason : '',
    rejectReasonName: status === 'R' ? reason : '',
    claimedFreeParking: receipt.hasPaidParking,
    receiptList: receipt.parts.map(({ shopId, amount }) => {
      // The cinema is compared first, then the stores. In a mall without a cinema the id is
      // undefined and equals no shopId, so the stores are searched. An unknown shop gets an empty
      // name.
      const cinema = cinemaOf(receipt.mallId)
      const name =
        cinema?.id === shopId ? cinema.name : stores.find(({ id }) => id === shopId)?.brand.name
      return {
        shopName: name ? pickText(name, language) : '',
        receiptDate: `${receipt.transactionDate} 00:00:00`,
        createDate,
        mallLogo: mall ? `${origin}/pictures/malls/${mall.key}-logo.png?w=200` : '',
        amount,
      }
    }),
  }
}
