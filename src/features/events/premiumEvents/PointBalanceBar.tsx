import type { PointBalance } from '@/core/member/memberReplies'
import { getTotalPointBalance } from '@/core/session/session'
import { useFreshProfile } from '@/features/account/profile/useFreshProfile'
import { CurrentBalanceLine } from '@/ui/display/CurrentBalanceLine'

type PointBalanceBarProps = {
  bonusPointsBalance?: Pick<PointBalance, 'balance'>[] | null
  /** The member has too few points for the choice on the page. */
  isTotalRedeemPointsLargerThanMemberPoints?: boolean
}

export function PointBalanceBar({
  bonusPointsBalance,
  isTotalRedeemPointsLargerThanMemberPoints,
}: PointBalanceBarProps) {
  useFreshProfile()
  return (
    <CurrentBalanceLine
      balance={getTotalPointBalance(bonusPointsBalance)}
      isTooLow={isTotalRedeemPointsLargerThanMemberPoints}
      isAtFoot
    />
  )
}
