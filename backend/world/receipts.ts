import dayjs from 'dayjs'
import { toServiceDate } from './dates'
import { earnPoints } from './points'
import { storesOf } from './stores'
import { text, type LangText } from './texts'
import type { World } from './world'

/** Receipts that a member has sent in together. */
export type Receipt = {
  spendingTransactionId: number
  memberId: string
  mallId: number
  createDate: string
  transactionDate: string
  parts: { shopId: number; amount: number }[]
  /** Waiting, approved or rejected. */
  status: 'W' | 'A' | 'R'
  /** The time when it will be checked; without it, the receipt stays unchecked. */
  checkedAt?: number
  decisionDate?: string
  reason?: LangText
  earnedPoints: number
  /** They were used for free parking, which is only possible once. */
  hasPaidParking: boolean
}

const CHECK_MS = 20_000
/** Spending above this amount earns no points. */
const MOST_POINTS = 30_000

const added = text('Points added', '積分已存入', '积分已到账')
const unclear = text('Photo unclear', '相片不清晰', '照片不清晰')
const known = text('Receipt already used', '收據已使用', '小票已使用')

export const amountOf = ({ parts }: Receipt) => parts.reduce((sum, { amount }) => sum + amount, 0)

type Row = [daysAgo: number, brand: string, mallId: number, amount: number, status: 'W' | 'A' | 'R']

// prettier-ignore
const rowsOfJulian: Row[] = [
  [1, 'maison-orle', 5, 842, 'W'],
  [2, 'kumori-noodle-bar', 5, 286, 'A'],
  [9, 'hearth-and-linden', 2, 1640, 'A'],
  [12, 'paper-lantern-books', 5, 218, 'R'],
  [38, 'ardenne-vale', 23, 1834, 'A'],
  [41, 'oat-and-ember', 8, 96, 'W'],
  [96, 'voltane', 34, 2980, 'A'],
  [130, 'ondine', 5, 1930, 'A'],
  [131, 'luz-taqueria', 5, 412.5, 'R'],
  [170, 'meridian-hour', 2, 11_330, 'A'],
]

export const createReceipts = (): Receipt[] =>
  rowsOfJulian.map(([daysAgo, brand, mallId, amount, status], place) => {
    const bought = dayjs()
      .subtract(daysAgo, 'day')
      .hour(14)
      .minute(20 + place)
    const shopId = storesOf(mallId).find(store => store.brand.key === brand)?.id ?? 0
    const isApproved = status === 'A'
    return {
      spendingTransactionId: 7000 - place,
      memberId: '80426173',
      mallId,
      createDate: toServiceDate(bought.add(3, 'hour')),
      transactionDate: bought.format('YYYY-MM-DD'),
      parts: [{ shopId, amount }],
      status,
      ...(status !== 'W' && {
        decisionDate: toServiceDate(bought.add(20, 'hour')),
        reason: isApproved ? added : unclear,
      }),
      earnedPoints: isApproved ? Math.floor(amount) : 0,
      hasPaidParking: false,
    }
  })

type NewReceipt = Pick<Receipt, 'memberId' | 'mallId' | 'transactionDate' | 'parts'>

export function sendReceipt({ receipts }: World, receipt: NewReceipt): Receipt {
  const sent: Receipt = {
    ...receipt,
    spendingTransactionId: 7001 + receipts.length,
    createDate: toServiceDate(),
    status: 'W',
    checkedAt: Date.now() + CHECK_MS,
    earnedPoints: 0,
    hasPaidParking: false,
  }
  receipts.unshift(sent)
  return sent
}

const isSame = (one: Receipt, other: Receipt) =>
  one.mallId === other.mallId &&
  one.transactionDate === other.transactionDate &&
  one.parts.some(part =>
    other.parts.some(({ shopId, amount }) => shopId === part.shopId && amount === part.amount),
  )

/** Checks the receipts that are due, the oldest first, and adds the points. */
export function checkReceipts(world: World, now: number): void {
  const due = world.receipts.filter(
    ({ status, checkedAt = Infinity }) => status === 'W' && checkedAt <= now,
  )
  for (const receipt of due.reverse()) {
    const isUsed = world.receipts.some(one => one.status === 'A' && isSame(one, receipt))
    const earnedPoints = isUsed ? 0 : Math.min(MOST_POINTS, Math.floor(amountOf(receipt)))
    Object.assign(receipt, {
      status: isUsed ? 'R' : 'A',
      decisionDate: toServiceDate(dayjs(receipt.checkedAt)),
      reason: isUsed ? known : added,
      earnedPoints,
    })
    const member = world.members.find(({ memberId }) => memberId === receipt.memberId)
    if (member) earnPoints(member, earnedPoints, receipt.mallId, world)
  }
}
