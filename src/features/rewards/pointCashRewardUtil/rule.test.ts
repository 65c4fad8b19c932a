import { crashReporter } from '@/platform/crashReporter'
import { checkHaveEndDate } from './rewardDates'
import {
  filterPointCashFeatureRewardByCategoryId,
  filterPointCashRewardListBySelectedMallId,
} from './rewardFilters'
import { checkIsEventReward, getPointCashRewardId } from './rewardKinds'
import { getPointCashRewardAvailableMallList } from './rewardMalls'
import { checkIsFreePointCashReward } from './rewardPrices'
import { getPointCashRewardTotalCurrentStock } from './rewardStock'
import { getPointCashRewardNameObject } from './rewardTexts'

// A service may send other values than its type says.
const nothing = null as never

test.each([
  { rule: checkIsEventReward, answer: null },
  { rule: checkIsFreePointCashReward, answer: false },
  { rule: getPointCashRewardId, answer: '' },
  { rule: getPointCashRewardTotalCurrentStock, answer: 0 },
  { rule: getPointCashRewardNameObject, answer: {} },
  { rule: getPointCashRewardAvailableMallList, answer: [] },
])('a rule that finds no reward answers with $answer', ({ rule, answer }) => {
  expect(rule(nothing)).toEqual(answer)
})

test('a list that cannot be filtered stays as it is', () => {
  const rewards = [{ mallId: 8 }, nothing]
  expect(filterPointCashRewardListBySelectedMallId(rewards, 5)).toBe(rewards)
})

test('each rule that fails is reported by its name, and once', () => {
  const report = jest.spyOn(crashReporter, 'recordError')
  checkHaveEndDate(nothing)
  checkHaveEndDate(nothing)
  filterPointCashFeatureRewardByCategoryId([nothing])
  expect(report.mock.calls).toEqual([
    [21, 'checkHaveEndDate failed'],
    [21, 'filterPointCashFeatureRewardByCategoryId failed'],
  ])
})
