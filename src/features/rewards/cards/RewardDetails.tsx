import { i18n } from '@/core/language/i18n'
import { getFormattedDate } from '@/core/values/dates'
import { moreAvailableSlotString } from '@/features/events/eventHelpers'
import {
  getEnableInMallObjectMallDisplayText,
  getReserveInMallObjectMallDisplayText,
} from '@/features/malls/records/mallDisplay'
import { useMallText } from '@/features/malls/records/useMallText'
import { AppText } from '@/ui/display/AppText'
import { PlaceLine } from '@/ui/display/ListRow'
import { getDisplayEventSessionOverviewObject } from '../pointCashRewardUtil/eventSessions'
import { checkIsGiftReward } from '../pointCashRewardUtil/rewardKinds'
import type { PointCashRewardRecord } from '../pointCashRewardUtil/rewardRecord'

type RewardProps = { reward: PointCashRewardRecord }

export function RewardPlace({ reward }: RewardProps) {
  const isReserved = checkIsGiftReward(reward) && !reward.redeemType
  const getMalls = isReserved
    ? getReserveInMallObjectMallDisplayText
    : getEnableInMallObjectMallDisplayText
  return <PlaceLine text={useMallText(() => getMalls(reward))} />
}

/** The last day. Some events only have the end of their enrolment. */
export function RewardValidity({ reward }: RewardProps) {
  const endDate = reward.endDate || reward.eventEnrollEndDate
  if (!endDate) return null
  return <AppText look="note">{`${i18n.t('txt_valid_till')} ${getFormattedDate(endDate)}`}</AppText>
}

export function EventSessionOverview({ reward }: RewardProps) {
  const {
    displayEventSessionDate: date,
    displayEventSessionStartTime: start,
    displayEventSessionEndTime: end,
    remainEventSessionItemCount: others,
  } = getDisplayEventSessionOverviewObject(reward)
  if (!date) return null
  const time = i18n.t('txt_events_date', { start, end })
  const more = others ? ` ${moreAvailableSlotString(others)}` : ''
  // Keeps the weekday on the same line as its date.
  const day = date.replace(' ', '\u00a0')
  return <PlaceLine icon="clock" text={`${day}, ${time}${more}`} numberOfLines={3} />
}
