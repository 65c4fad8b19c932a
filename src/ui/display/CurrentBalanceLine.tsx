import type { ComponentProps } from 'react'
import { withColon } from '@/core/language/colon'
import { i18n } from '@/core/language/i18n'
import { BalanceStrip } from './NoticeStrip'

type CurrentBalanceLineProps = { balance: number } & Pick<
  ComponentProps<typeof BalanceStrip>,
  'isTooLow' | 'isAtFoot'
>

export const CurrentBalanceLine = ({ balance, ...look }: CurrentBalanceLineProps) => (
  <BalanceStrip
    {...look}
    caption={withColon(i18n.t('txt_your_current_balance'))}
    points={balance}
    unit={i18n.t('txt_pts')}
  />
)
