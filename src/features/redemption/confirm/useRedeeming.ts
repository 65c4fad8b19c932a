import { NavigationService, type ScreenProps } from '@/core/navigation'
import { pause } from '@/core/pause'
import { findLogin } from '@/core/session/session'
import { stopwatch } from '@/core/stopwatch'
import { useSingleRun } from '@/core/useSingleRun'
import { renewOwnPassword } from '@/features/account/biometrics/ownPassword'
import { useSpending } from '@/features/account/spending/useSpending'
import { showMyEvents } from '@/features/events/myEvents/showMyEvents'
import { type EnrollInfo, getAmountsDue, type RedeemInfo } from '@/features/payment/redeemForm'
import {
  EVENT_REWARD,
  POINT_AND_CASH_REWARD,
} from '@/features/rewards/pointCashRewardUtil/rewardTypes'
import { showMyRewards } from '@/features/rewards/showMyRewards'
import { useDialogs } from '@/ui/dialogs/dialogs'
import { payForReward } from './payForReward'
import { redeemForPoints, redeemTier } from './redeemForPoints'
import { getBought, getSpending, type RedemptionOrder } from './redemptionOrder'
import { redemptionReports } from './redemptionReports'

/** Milliseconds between the tap on the button and the request. */
const SAVE_DELAY_TIME = 500

function redeem(order: RedemptionOrder) {
  const { item } = order
  const isForPoints = item.pointCashReward.type !== POINT_AND_CASH_REWARD
  if (item.rewardType === EVENT_REWARD || isForPoints) return redeemForPoints(order)
  const ofTier = { ...order, item }
  return getAmountsDue(item).cash > 0 ? payForReward(ofTier) : redeemTier(ofTier)
}

/** Further taps are ignored until the answer arrives. */
export function useRedeeming(
  { navigation, route }: ScreenProps<'PointCashRewardRedeemConfirm'>,
  item: RedeemInfo | EnrollInfo,
  wantsCall: boolean,
) {
  const { selectedCard, isCallFromWeChat } = route.params
  const dialogs = useDialogs()
  const spend = useSpending()

  const [run, isAtWork] = useSingleRun(async (password: string) => {
    // A phone that is put away at once stops the pause, too.
    const sinceTap = stopwatch()
    await pause(SAVE_DELAY_TIME)
    const loginToken = await findLogin()
    if (!loginToken) return NavigationService.open('LoginConfirm')
    const order = { item, password, loginToken, wantsCall, selectedCard, isCallFromWeChat }
    const send = async () => {
      const reply = await redeem(order)
      // A bank's page or WeChat only follows a right password.
      if (!reply || 'goOn' in reply) void renewOwnPassword(loginToken, password)
      return reply
    }
    const answer = await spend(getSpending(order), send, sinceTap)
    if (answer === 'told') return
    if (answer === 'done' || answer === 'doneBefore') {
      const bought = { ...getBought(item), isEarlier: answer === 'doneBefore' }
      return item.rewardType === EVENT_REWARD
        ? showMyEvents(navigation, bought)
        : showMyRewards(bought)
    }
    if (answer.isReported) redemptionReports.failure(item)
    if (answer.text) void dialogs.alert(answer.text)
  })

  function submit(password: string) {
    void run(password)
    redemptionReports.confirm(item)
  }
  return [submit, isAtWork] as const
}
