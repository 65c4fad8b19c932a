import type { SpendingTransaction } from '@/core/member/memberReplies'
import { checkReceiptsRedeemHour } from './checkReceiptsRedeemHour'

const receipt = (spendingTransactionId: number, amount: number, other: object = {}) =>
  ({
    spendingTransactionId,
    status: 'A',
    claimedFreeParking: false,
    receiptList: [{ amount }],
    ...other,
  }) as SpendingTransaction

const tiers = [
  { giftId: 1, carParkRedeemHours: 1, carParkMinSpendingAmount: 300 },
  { giftId: 2, carParkRedeemHours: 2, carParkMinSpendingAmount: 600 },
]

test.each([
  ['the cheapest pair for the most hours', [250, 400, 350], { ids: [1, 3], sum: 600, hours: 2 }],
  ['one receipt', [320], { ids: [1], sum: 320, hours: 1 }],
  ['the earlier of two', [300, 300], { ids: [1, 2], sum: 600, hours: 2 }],
  ['the earlier of two that are enough alone', [700, 700], { ids: [1], sum: 700, hours: 2 }],
  ['no three together', [100, 100, 100], undefined],
  ['none', [], undefined],
])('%s of %j', (_, amounts, expected) => {
  const receipts = amounts.map((amount, place) => receipt(place + 1, amount))
  const choice = checkReceiptsRedeemHour(receipts, tiers)
  const ids = [choice?.receipt1, choice?.receipt2].flatMap(one => one?.spendingTransactionId ?? [])
  const { sum_amount: sum, redeem_hour } = choice ?? {}
  expect(choice && { ids, sum, hours: redeem_hour?.carParkRedeemHours }).toEqual(expected)
})

test.each([
  { status: 'W' },
  { status: 'R' },
  { claimedFreeParking: true },
  { claimedFreeParking: undefined },
  { receiptList: [] },
])('a receipt with %j earns nothing', other => {
  expect(checkReceiptsRedeemHour([receipt(1, 900, other)], tiers)).toBeUndefined()
})

test('a mall without free hours gives none', () => {
  expect(checkReceiptsRedeemHour([receipt(1, 900)], null)).toBeUndefined()
})
