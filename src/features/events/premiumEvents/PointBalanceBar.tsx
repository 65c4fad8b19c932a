import { i18n } from '@/core/language/i18n'
import type { PointBalance } from '@/core/member/memberReplies'
import { getTotalPointBalance } from '@/core/session/session'
import { BalanceStrip } from '@/ui/display/NoticeStrip'

type PointBalanceBarProps = {
  bonusPointsBalance?: Pick<PointBalance, 'balance'>[] | null
  /** What is chosen costs more than the member has. */
  isTotalRedeemPointsLargerThanMemberPoints?: boolean
}

/** The member's points at the foot of a page where they can be spent. */
export function PointBalanceBar({
  bonusPointsBalance,
  isTotalRedeemPointsLargerThanMemberPoints,
}: PointBalanceBarProps) {
  return (
    <BalanceStrip
      caption={`${i18n.t('txt_your_current_balance')}:`}
      points={getTotalPointBalance(bonusPointsBalance)}
      unit={i18n.t('txt_pts')}
      isTooLow={isTotalRedeemPointsLargerThanMemberPoints}
      isAtFoot
    />
  )
}
