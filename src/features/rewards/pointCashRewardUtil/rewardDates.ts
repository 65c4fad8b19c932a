import dayjs from 'dayjs'
import { checkIsEventReward } from './rewardKinds'
import type { PointCashRewardRecord } from './rewardRecord'
import { rule } from './rule'

type DateText = string | null | undefined

/** The day as a number for sorting; `missing` if there is no valid date. */
export function toDay(date: DateText, missing: number): number {
  const day = date ? dayjs(date).startOf('day').valueOf() : NaN
  return Number.isNaN(day) ? missing : day
}

export const isPast = (date: DateText) => Boolean(date) && dayjs(date).isBefore(dayjs())
export const isToCome = (date: DateText) => Boolean(date) && dayjs(date).isAfter(dayjs())

export const checkDateIsExpired = rule('checkDateIsExpired', null, isPast)

export const checkHaveEndDate = rule('checkHaveEndDate', null, (reward: PointCashRewardRecord) =>
  Boolean(reward.endDate || reward.eventEnrollEndDate),
)

/** For an event, the start of its enrolment. */
export const getPointCashRewardRepresentStartDate = rule(
  'getPointCashRewardRepresentStartDate',
  '',
  (reward: PointCashRewardRecord): DateText =>
    (checkIsEventReward(reward) && reward.eventEnrollStartDate) || reward.startDate,
)

export const getPointCashRewardRepresentEndDate = rule(
  'getPointCashRewardRepresentEndDate',
  '',
  (reward: PointCashRewardRecord): DateText =>
    (checkIsEventReward(reward) && reward.eventEnrollEndDate) || reward.endDate,
)
