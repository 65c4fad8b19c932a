import { StackActions } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { i18n } from '@/core/language/i18n'
import { NavigationService, type RouteName, type ScreenProps } from '@/core/navigation'
import { answered } from '@/core/runWorkers'
import { POINT_CASH_MY_GIFT_WALLET_TAB_INDEX } from '@/core/settings/appConstants'
import { useAppDispatch } from '@/core/state'
import { ConfirmationPage, SummaryRow } from '@/features/account/confirmation/ConfirmationPage'
import { confirmOnce, type Patience } from '@/features/account/confirmation/sendOnce'
import { type Outcome, useConfirmation } from '@/features/account/confirmation/useConfirmation'
import { openRoute } from '@/features/payment/gateway/paymentFinishRedirect'
import {
  giftReservation,
  NO_ANSWER,
  rewardsActions,
} from '@/features/rewards/catalogue/rewardsActions'
import { readRedemptionIds } from './readRedemptionIds'

/** A gift or an e-coupon of the older catalogue. */
type OlderReward = { rewardId: string; isGift?: boolean; title?: string }

declare module '@/core/navigation' {
  interface RouteParams {
    RedeemConfirm: {
      reward: OlderReward
      quantity: number
      /** Where it is collected or used. */
      selectedMall: number
      /** For all pieces. */
      pointsDeducted: number
      mallName: string
      /** Opens once the points are spent, in place of the rewards. */
      backTo?: RouteName
    }
  }
}

type Params = ScreenProps<'RedeemConfirm'>['route']['params']

/** Redeems a reward of the older catalogue for points. */
export function RedeemConfirmScreen({ route }: ScreenProps<'RedeemConfirm'>) {
  const { reward, pointsDeducted, mallName, backTo } = route.params
  const dispatch = useAppDispatch()
  useEffect(() => void dispatch(rewardsActions.clearReservation()), [dispatch])
  const [refusedPassword, setRefusedPassword] = useState<string>()
  const reserve = useReserving(route.params)

  const confirmation = useConfirmation({
    wrongPasswordStatus: 'F605',
    async send(password, loginToken) {
      const outcome = await reserve(password, loginToken)
      setRefusedPassword(outcome.isDone ? undefined : password)
      return outcome
    },
    onDone() {
      NavigationService.getNavigator()?.dispatch(StackActions.popToTop())
      if (backTo) openRoute(backTo, { showCheckMyRewardPopup: true })
      // Its other name, Rewards, is also that of the tab, which begins elsewhere.
      else openRoute('PointCashReward', { selectedIndex: POINT_CASH_MY_GIFT_WALLET_TAB_INDEX })
    },
  })

  // A face or a finger may bring the next one as well.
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
        value={String(pointsDeducted)}
        unit={i18n.t('txt_pts')}
      />
      <SummaryRow label={i18n.t('txt_pickup_venue')} value={mallName} />
    </ConfirmationPage>
  )
}

/** Sends a reservation, and no second one while nobody knows what came of the first. */
function useReserving({ reward, quantity: qty, selectedMall: mallId }: Params) {
  const dispatch = useAppDispatch()
  const { rewardId: id, isGift = false } = reward

  return async function reserve(password: string, loginToken: string): Promise<Outcome> {
    async function send() {
      const body = { mallId, id, isGift, qty, password }
      const answer = await answered(dispatch(rewardsActions.reserveGift(body, loginToken)))
      if (!giftReservation.failed.match(answer)) return undefined
      // eslint-disable-next-line @typescript-eslint/only-throw-error -- plain data, for the store
      if (answer.payload.status === NO_ANSWER) throw answer.payload
      return answer.payload
    }
    const readIds = (patience?: Patience) => readRedemptionIds(id, loginToken, patience)
    return confirmOnce({ loginToken, subject: `reward ${id}`, readIds, send })
  }
}
