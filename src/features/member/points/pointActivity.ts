import { i18n } from '@/core/language/i18n'
import type { PointsTransaction } from '@/core/member/memberReplies'
import { getDateLabel } from '@/core/values/dates'
import { colors } from '@/ui/theme'

type Activity = Pick<
  PointsTransaction,
  'action' | 'points' | 'createDate' | 'adjustReasonName' | 'matchedRulesJson'
>

export const addedColor = colors.success
export const deductedColor = '#9F501B'

const added = { key: 'txt_point_balance_added_on', color: addedColor } as const
const deducted = { key: 'txt_point_balance_redeemed_on', color: deductedColor } as const
const expired = { key: 'txt_point_balance_expired_on', color: deductedColor } as const

/** The type of a change; undefined for an action that the app does not know. */
function findKind({ action, points }: Activity) {
  switch (action) {
    case 'D':
      return added
    case 'S':
    case 'A':
      return points < 0 ? deducted : added
    case 'C':
    case 'G':
    case 'R':
    case 'T':
    case 'M':
    case 'N':
      return deducted
    case 'E':
      return expired
    default:
      return undefined
  }
}

export function getColorAndLabelForDate(activity: Activity) {
  const kind = findKind(activity)
  const value = getDateLabel(activity.createDate, 'YYYY-M-D')
  return kind && value ? { color: kind.color, label: i18n.t(kind.key, { value }) } : undefined
}

/** Corrections and expiries are named by their reason, all others by the offer or reward. */
export function getActivityTitle({ action, adjustReasonName, matchedRulesJson }: Activity): string {
  const hasReason = ['S', 'A', 'E'].includes(action)
  const title = hasReason ? adjustReasonName : matchedRulesJson?.extraOffer?.[0]?.objectName
  return title ?? ''
}
