import { useEffect } from 'react'
import { getMallNameByMallId } from '@/core/database/mallName'
import { i18n } from '@/core/language/i18n'
import { NavigationService, type ScreenProps } from '@/core/navigation'
import { getUntoldText, isRefusal } from '@/core/requests/refusalText'
import { requireConnection } from '@/core/requests/requireConnection'
import { answered } from '@/core/runWorkers'
import { getUserLogin } from '@/core/session/session'
import { useAppDispatch } from '@/core/state'
import { useSingleRun } from '@/core/useSingleRun'
import { getFormattedDate } from '@/core/values/dates'
import { MASTER_LEVEL_MALL_ID } from '@/core/values/mallIds'
import { whenInFront } from '@/core/whenInFront'
import { RedeemedRewardPage } from '@/features/redemption/giftWallet/RedeemedRewardPage'
import { readShopCode } from '@/features/redemption/giftWallet/shopCode'
import { actionCreators, couponUse } from '@/features/redemption/myRewardsActions'
import { REWARDS_GIFT } from '@/features/rewards/rewardUtil/myRewards'
import { useDialogs } from '@/ui/dialogs/dialogs'
import { type MyReward, myRewardDBHelper } from './myRewardDBHelper'

declare module '@/core/navigation' {
  interface RouteParams {
    MyRewardDetail: { myReward: MyReward }
  }
}

export function MyRewardDetailScreen({ navigation, route }: ScreenProps<'MyRewardDetail'>) {
  const { myReward } = route.params
  const isGift = myReward.type === REWARDS_GIFT
  const transactionId = myReward.rewardTransactionId ?? ''
  const dispatch = useAppDispatch()
  const dialogs = useDialogs()

  useEffect(() => {
    dispatch(actionCreators.clearCouponUse())
    getUserLogin().catch(() => NavigationService.navigate('LoginConfirm'))
  }, [dispatch])

  const showUsedCoupon = () => navigation.navigate('MyRewardCouponUse', { transactionId })

  const [refreshParams, isAsking] = useSingleRun(async (scan: { qrCodeValue: string }) => {
    const code = await readShopCode(scan)
    if (!code || !(await requireConnection())) return
    const { loginToken, shopPassword } = code
    const answer = await answered(
      dispatch(actionCreators.submitCouponUse(loginToken, shopPassword, transactionId)),
    )
    await whenInFront(navigation)
    if (couponUse.loaded.match(answer)) return showUsedCoupon()
    const failure = couponUse.failed.match(answer) && answer.payload
    const text = isRefusal(failure) ? getUntoldText(failure) : i18n.t('txt_internet_checking_msg')
    if (text) void dialogs.alert(text)
  })

  function openScanner() {
    if (myRewardDBHelper.fetchUsedCouponByTransactionId(transactionId)) showUsedCoupon()
    else navigation.navigate('CameraScanner', { onGoBack: scan => void refreshParams(scan) })
  }

  const date = getFormattedDate(isGift ? myReward.reserveExpiryDate : myReward.expiryDate)
  return (
    <RedeemedRewardPage
      kind={isGift ? 'gift' : 'coupon'}
      picture={myReward.image}
      title={myReward.title}
      dateText={i18n.t('txt_expiry_on', { date })}
      mallName={
        myReward.mallId === MASTER_LEVEL_MALL_ID ? '' : getMallNameByMallId(myReward.mallId)
      }
      terms={myReward.tnc}
      onLeave={() => navigation.goBack()}
      onScan={openScanner}
      isAsking={isAsking}
    />
  )
}
