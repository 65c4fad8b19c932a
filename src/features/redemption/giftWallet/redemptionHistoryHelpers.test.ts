import dayjs from 'dayjs'
import {
  ORDER_BY_EXPIRE_DATE_ASC,
  ORDER_BY_EXPIRE_DATE_DESC,
  ORDER_BY_REDEMPTION_OR_PURCHASE_DATE_ASC,
  ORDER_BY_REDEMPTION_OR_PURCHASE_DATE_DESC,
} from '@/features/rewards/sorting/rewardOrders'
import {
  checkIsRedemptionHistoryItemCanceledOrExpired,
  getCodeObjectByUseCouponResponse,
  getRedemptionHistoryItemDateViewText,
  getRedemptionHistoryItemRefCodeViewText,
  groupRedemptionHistoryResponseIntoSingleList,
  retrieveStatusTextByRedemptionHistoryItemAndEnumValue,
} from './redemptionHistoryHelpers'
import type { RedemptionHistoryRecord } from './redemptionHistoryRecord'
import { makeRedemption } from './testRedemptions'

const onDay = (day: number, time = '10:00:00') => `2026-03-0${day} ${time}`
const item = (itemName: string, changes: Partial<RedemptionHistoryRecord>) =>
  makeRedemption({ itemName, ...changes })

// On the same day, the later time comes first, because times are ignored.
const evening = item('evening', { redeemDatetime: onDay(2, '21:00:00'), expiryDate: onDay(5) })
const morning = item('morning', { reserveDatetime: onDay(2), reserveExpiryDate: onDay(7) })
const first = item('first', { redeemDatetime: onDay(1), expiryDate: onDay(6) })
const undated = item('undated', { reserveDatetime: 'soon' })
const used = item('used', { redeemDatetime: onDay(3), expiryDate: onDay(1) })

test.each([
  [ORDER_BY_REDEMPTION_OR_PURCHASE_DATE_ASC, 'first undated evening morning used'],
  [ORDER_BY_REDEMPTION_OR_PURCHASE_DATE_DESC, 'morning evening undated first used'],
  [ORDER_BY_EXPIRE_DATE_ASC, 'evening undated first morning used'],
  [ORDER_BY_EXPIRE_DATE_DESC, 'morning first undated evening used'],
  ['else', 'evening undated morning first used'],
])('%s', (orderBy, names) => {
  const lists = {
    giftRedemptionTransactionList: [evening, undated],
    couponRedemptionTransactionList: [morning],
    eGiftCertificateRedemptionTransactionList: [first],
    usedOrExpiredRedemptionTransactionList: [used],
  }
  const list = groupRedemptionHistoryResponseIntoSingleList(lists, orderBy)
  expect(list.map(({ itemName }) => itemName).join(' ')).toBe(names)
})

const states = (...letters: string[]) => letters.map(value => ({ value, name: `is ${value}` }))
const names = {
  GiftRedemptionTransactionStatus: states('P', 'R', 'C', 'F'),
  CouponRedemptionTransactionStatus: states('R', 'U', 'C', 'E'),
}
const today = dayjs().format('YYYY-MM-DD')
const yesterday = dayjs().subtract(1, 'day').format('YYYY-MM-DD')

const until = (date: string) => `Collect / Use on or before ${date}`
test.each([
  // Type and status, the last day, whether it has expired, its text and its label.
  ['GP', today, false, until(today), 'IS P'],
  ['GP', yesterday, true, until(yesterday), 'IS F'],
  ['GP', `${today} 00:00:00`, true, until(today), 'IS F'],
  ['GR', yesterday, true, 'Used 2026-03-04', 'IS R'],
  ['GC', today, true, until(today), 'IS C'],
  ['GE', today, false, '', ''],
  ['CR', today, false, until(today), 'IS R'],
  ['CR', yesterday, true, until(yesterday), 'IS E'],
  ['CU', yesterday, true, 'Used 2026-03-05', 'IS U'],
  ['CE', today, true, until(today), 'IS E'],
  ['XR', yesterday, false, '', 'IS R'],
])('%s until %s', (letters, lastDay, isOver, dateLine, label) => {
  const redemption = makeRedemption({
    rewardType: letters[0]!,
    status: letters[1]!,
    redeemDatetime: onDay(4),
    usedDatetime: onDay(5),
    // Only the dates for display count.
    [letters[0] === 'C' ? 'expiryDateForDisplay' : 'reserveExpiryDateForDisplay']: lastDay,
    expiryDate: onDay(1),
    reserveExpiryDate: onDay(1),
  })
  expect(checkIsRedemptionHistoryItemCanceledOrExpired(redemption)).toBe(isOver)
  expect(getRedemptionHistoryItemDateViewText(redemption)).toBe(dateLine)
  const labelWith = (known: typeof names | null) =>
    retrieveStatusTextByRedemptionHistoryItemAndEnumValue(redemption, known)
  expect([labelWith(names), labelWith(null)]).toEqual([label, ''])
})

test('without a date there is no line about it', () => {
  const lineOf = (changes: Partial<RedemptionHistoryRecord>) =>
    getRedemptionHistoryItemDateViewText(makeRedemption(changes))
  expect([lineOf({ status: 'P' }), lineOf({ status: 'R' })]).toEqual(['', ''])
})

test.each([
  [{ couponCode: 'VAN1', refCode: 'R1', couponRedemptionTransactionId: '7' }, 'VAN1', true],
  [{ couponCode: '', refCode: 'R1', couponRedemptionTransactionId: '7' }, 'R1', false],
  [{ couponRedemptionTransactionId: '7' }, '7', false],
  [{}, '1', false],
])('of %j a shop reads %s', (codes, code, isQrCode) => {
  const answer = { usedDate: '', usedMallName: '', itemName: '', ...codes }
  expect(getCodeObjectByUseCouponResponse(answer, '1')).toEqual({ code, isQrCode })
})

test('an e-coupon has a number for the shop, a gift has none', () => {
  const numberOf = (changes: Partial<RedemptionHistoryRecord>) =>
    getRedemptionHistoryItemRefCodeViewText(makeRedemption(changes))
  expect(numberOf({ rewardType: 'C', refCode: 'R1' })).toBe('Reference Number: R1')
  expect(numberOf({ rewardType: 'C' })).toBe('Reference Number: 720031')
  expect(numberOf({ rewardType: 'G', refCode: 'R1' })).toBe('')
})
