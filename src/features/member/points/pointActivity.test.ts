import type { PointsTransaction } from '@/core/member/memberReplies'
import {
  addedColor,
  deductedColor,
  getActivityTitle,
  getColorAndLabelForDate,
} from './pointActivity'

const added = { color: addedColor, label: 'Added on 2023-7-5' }
const deducted = { color: deductedColor, label: 'Deducted on 2023-7-5' }
const expired = { color: deductedColor, label: 'Expired on 2023-7-5' }

const activity = (action: string, points: number): PointsTransaction => ({
  bonusPointsTransactionId: 1,
  action,
  points,
  createDate: '2023-07-05 08:00:00',
  mallId: 5,
  mallLogoUrl: '',
  adjustReasonName: 'Returned purchase',
  matchedRulesJson: { extraOffer: [{ objectName: 'Rainy Day Rewards' }, { objectName: 'x' }] },
})

test.each([
  { action: 'D', points: 0, date: added, title: 'Rainy Day Rewards' },
  { action: 'S', points: 80, date: added, title: 'Returned purchase' },
  { action: 'S', points: -50, date: deducted, title: 'Returned purchase' },
  { action: 'A', points: -50, date: deducted, title: 'Returned purchase' },
  ...['C', 'G', 'R', 'T', 'M', 'N'].map(action => ({
    action,
    points: -50,
    date: deducted,
    title: 'Rainy Day Rewards',
  })),
  { action: 'E', points: -50, date: expired, title: 'Returned purchase' },
  { action: '?', points: 10, date: undefined, title: 'Rainy Day Rewards' },
])('action $action with $points points', ({ action, points, date, title }) => {
  expect(getColorAndLabelForDate(activity(action, points))).toEqual(date)
  expect(getActivityTitle(activity(action, points))).toBe(title)
})

test('an activity may come without an offer, a reason or a date', () => {
  expect(getColorAndLabelForDate({ ...activity('D', 5), createDate: '' })).toBeUndefined()
  const { adjustReasonName: _reason, matchedRulesJson: _rules, ...bare } = activity('D', 5)
  expect(getActivityTitle({ ...bare, matchedRulesJson: { extraOffer: [] } })).toBe('')
  expect(getActivityTitle(bare)).toBe('')
  expect(getActivityTitle({ ...bare, action: 'E' })).toBe('')
})
