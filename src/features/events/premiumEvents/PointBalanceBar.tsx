import type { PointBalance } from '@/core/member/memberReplies'
import { getTotalPointBalance } from '@/core/session/session'
import { CurrentBalanceLine } from '@/ui/display/CurrentBalanceLine'

type PointBalanceBarProps = {
  bonusPointsBalance?: Pick<PointBalance, 'balance'>[] | null
  /** What is chosen costs more than the member has. */
  isTotalRedeemPointsLargerThanMemberPoints?: boolean
}

/** The member's points at the foot of a page where they can be spent. */
export const PointBalanceBar = ({
  bonusPointsBalance,
  isTotalRedeemPointsLargerThanMemberPoints,
}: PointBalanceBarProps) => (
  <CurrentBalanceLine
    balance={getTotalPointBalance(bonusPointsBalance)}
    isTooLow={isTotalRedeemPointsLargerThanMemberPoints}
    isAtFoot
  />
)
