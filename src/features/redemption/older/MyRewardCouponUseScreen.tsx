import { useState } from 'react'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { CouponUsedPage } from '@/features/redemption/giftWallet/CouponUsedPage'
import { POINT_CASH_MY_GIFT_WALLET_TAB_INDEX } from '@/features/rewards/showMyRewards'
import { myRewardDBHelper } from './myRewardDBHelper'

declare module '@/core/navigation' {
  interface RouteParams {
    MyRewardCouponUse: { transactionId: string }
  }
}

/** The proof, which the phone has stored, that an e-coupon was used. */
export function MyRewardCouponUseScreen({ navigation, route }: ScreenProps<'MyRewardCouponUse'>) {
  const { transactionId } = route.params
  const [usedCoupon] = useState(() =>
    myRewardDBHelper.fetchUsedCouponByTransactionId(transactionId),
  )
  const [now] = useState(() => new Date())
  const { couponCode, refCode } = usedCoupon ?? {}
  return (
    <CouponUsedPage
      headerTitle={i18n.t('txt_my_rewards')}
      picture={usedCoupon?.usedShopLogo}
      mallName={usedCoupon?.usedMallName}
      itemName={usedCoupon?.itemName ?? ''}
      date={now}
      code={{ code: couponCode || refCode || transactionId, isQrCode: Boolean(couponCode) }}
      onLeave={() =>
        navigation.navigate('PointCashReward', {
          selectedIndex: POINT_CASH_MY_GIFT_WALLET_TAB_INDEX,
        })
      }
    />
  )
}
