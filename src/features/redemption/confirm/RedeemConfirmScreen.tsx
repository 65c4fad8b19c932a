import { useEffect, useState } from 'react'
import { resetTabs } from '@/core/homePage'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { answered } from '@/core/runWorkers'
import { useAppDispatch } from '@/core/state'
import { ConfirmationPage, SummaryRow } from '@/features/account/confirmation/ConfirmationPage'
import { useConfirmation } from '@/features/account/confirmation/useConfirmation'
import { forgetSpending } from '@/features/account/spending/spendingNotes'
import { openRoute } from '@/features/cards/gateway/paymentFinishRedirect'
import {
  giftReservation,
  NO_ANSWER,
  rewardsActions,
} from '@/features/rewards/catalogue/rewardsActions'
import { showMyRewards } from '@/features/rewards/showMyRewards'
import { getRewardSpending } from './rewardSpending'

/** A gift or an e-coupon of the older catalogue. */
type OlderReward = { rewardId: string; isGift?: boolean; title?: string }

declare module '@/core/navigation' {
  interface RouteParams {
    RedeemConfirm: {
      reward: OlderReward
      quantity: number
      selectedMall: number
      /** The points for all pieces. */
      pointsDeducted: number
      mallName: string
      /** The page to open after the redemption. */
      backTo?: RouteName
    }
  }
}

/** Redeems a reward of the older catalogue for points. */
export function RedeemConfirmScreen({ route }: ScreenProps<'RedeemConfirm'>) {
  const { reward, quantity: qty, selectedMall: mallId, backTo } = route.params
  const { rewardId: id, isGift = false } = reward
  const dispatch = useAppDispatch()
  useEffect(() => void dispatch(rewardsActions.clearReservation()), [dispatch])
  const [refusedPassword, setRefusedPassword] = useState<string>()

  const confirmation = useConfirmation({
    wrongPasswordStatus: 'F605',
    getSpending: loginToken => getRewardSpending(id, loginToken),
    async send(password, loginToken) {
      const body = { mallId, id, isGift, qty, password }
      const answer = await answered(dispatch(rewardsActions.reserveGift(body, loginToken)))
      if (!giftReservation.failed.match(answer)) return undefined
      const { payload } = answer
      if (payload.status === NO_ANSWER) throw new Error(payload.message)
      setRefusedPassword(password)
      return payload
    },
    onDone(isEarlier) {
      if (!backTo) return showMyRewards({ name: reward.title ?? '', isEarlier })
      // The next page says that it has succeeded.
      void forgetSpending({ kind: 'reward', id })
      resetTabs()
      openRoute(backTo, { showCheckMyRewardPopup: true })
    },
  })

  // The next password may also be filled in by biometrics.
  const isRefused = refusedPassword === confirmation.password
  if (refusedPassword !== undefined && !isRefused) setRefusedPassword(undefined)

  return (
    <ConfirmationPage
      confirmation={{ ...confirmation, isConfirmDisabled: isRefused }}
      note={i18n.t('txt_no_change_can_made')}
    >
      <SummaryRow label={i18n.t('txt_reward_redeemption')} value={reward.title ?? ''} isHeading />
      <SummaryRow
        label={i18n.t('txt_points_deducted')}
        value={String(route.params.pointsDeducted)}
        unit={i18n.t('txt_pts')}
      />
      <SummaryRow label={i18n.t('txt_pickup_venue')} value={route.params.mallName} />
    </ConfirmationPage>
  )
}
