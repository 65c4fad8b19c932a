import { useEffect, useRef } from 'react'
import { NavigationService, type ScreenProps } from '@/core/navigation'
import { getUserLogin } from '@/core/session/session'
import { SAVE_DELAY_TIME } from '@/core/settings/appConstants'
import { useSingleRun } from '@/core/useSingleRun'
import { whenInFront } from '@/core/whenInFront'
import { showMyEvents } from '@/features/events/myEvents/showMyEvents'
import { type EnrollInfo, getAmountsDue, type RedeemInfo } from '@/features/redemption/redeemForm'
import {
  EVENT_REWARD,
  POINT_AND_CASH_REWARD,
} from '@/features/rewards/pointCashRewardUtil/rewardTypes'
import { useDialogs } from '@/ui/dialogs/dialogs'
import { payForReward } from './payForReward'
import { redeemForPoints, redeemTier } from './redeemForPoints'
import type { RedemptionOrder } from './redemptionOrder'
import { redemptionReports } from './redemptionReports'
import { showMyRewards } from './showMyRewards'

const pause = (milliseconds: number) => new Promise(resolve => setTimeout(resolve, milliseconds))

function redeem(order: RedemptionOrder, skipPopToTop?: boolean) {
  const { item } = order
  const isForPoints = item.pointCashReward.type !== POINT_AND_CASH_REWARD
  if (item.rewardType === EVENT_REWARD || isForPoints) return redeemForPoints(order)
  const ofTier = { ...order, item }
  return getAmountsDue(item).cash > 0 ? payForReward(ofTier, skipPopToTop) : redeemTier(ofTier)
}

/**
 * Redeems what a page shows, once the member's password is there, and leads on. From the first tap to
 * the answer nothing is sent a second time.
 */
export function useRedeeming(
  { navigation, route }: ScreenProps<'PointCashRewardRedeemConfirm'>,
  item: RedeemInfo | EnrollInfo,
  wantsCall: boolean,
) {
  const { selectedCard, isCallFromWeChat, skipPopToTop } = route.params
  const dialogs = useDialogs()
  const hasLeft = useRef(false)
  useEffect(() => {
    hasLeft.current = false
    return () => void (hasLeft.current = true)
  }, [])

  const [run, isAtWork] = useSingleRun(async (password: string) => {
    await pause(SAVE_DELAY_TIME)
    if (hasLeft.current) return
    const loginToken = await getUserLogin().catch(() => null)
    if (!loginToken) return NavigationService.open('LoginConfirm')
    const order = { item, password, loginToken, wantsCall, selectedCard, isCallFromWeChat }
    const { isDone, text, isReported } = await redeem(order, skipPopToTop)
    if (isReported) redemptionReports.failure(item)
    if (text) void dialogs.alert(text)
    if (!isDone) return
    await whenInFront(navigation)
    if (item.rewardType === EVENT_REWARD) showMyEvents()
    else showMyRewards()
  })

  function submit(password: string) {
    void run(password)
    redemptionReports.confirm(item)
  }
  return [submit, isAtWork] as const
}
