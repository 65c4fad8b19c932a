import { useState } from 'react'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { answered } from '@/core/runWorkers'
import { store, useAppDispatch } from '@/core/state'
import { useSingleRun } from '@/core/useSingleRun'
import { whenInFront } from '@/core/whenInFront'
import type { FreeHoursParams } from '@/features/parking/car/carInfo'
import { bonusPointRedemption, bonusPointsRedemptionActions } from './bonusPointsRedemptionActions'
import { ConfirmationPanel } from './ConfirmationPanel'
import { freeHoursReports } from './freeHoursReports'
import { useFreeHours } from './useFreeHours'

declare module '@/core/navigation' {
  interface RouteParams {
    BonusPointsRedeemConfirmation: {
      parkingInfo: FreeHoursParams['carInfo']
      callback: FreeHoursParams['callback']
    }
  }
}

export function BonusPointsRedeemConfirmationScreen({
  navigation,
  route,
}: ScreenProps<'BonusPointsRedeemConfirmation'>) {
  const { parkingInfo, callback } = route.params
  // Read once: the order is what the member has seen, even if another page changes the choice.
  const [choice] = useState(() => store.getState().BonusPointsRedemption)
  const { countedHours, neededPoints, giftId } = choice
  const dispatch = useAppDispatch()
  const take = useFreeHours(parkingInfo, 'redeemedBonusMins')

  const [redeem, isRedeeming] = useSingleRun(async () => {
    freeHoursReports.click('confirm_redeem_point_click', parkingInfo)
    const taken = await take(async member => {
      const redemption = { ...parkingInfo, ...member, giftId }
      const request = bonusPointsRedemptionActions.redeemByBonusPoints(redemption)
      const answer = await answered(dispatch(request))
      return bonusPointRedemption.finished.match(answer) ? answer.payload : undefined
    })
    if (!taken) return
    callback(true)
    await whenInFront(navigation)
    navigation.navigate('ParkingRedemptionSuccess', {
      successInfo: { countedHours, ...taken },
      backTo: 'BonusPointsRedemption',
    })
  })

  const hours = countedHours === 1 ? 'txt_redeemed_one_hour' : 'txt_redeemed_multi_hours'
  return (
    <ConfirmationPanel
      isLoading={isRedeeming}
      sectionHeaderLabel={i18n.t('txt_confirm_to_proceed')}
      items={[
        {
          label: i18n.t('txt_reward_redemption_label'),
          value: i18n.t(hours, { value: countedHours }),
        },
        {
          label: i18n.t('txt_deducted_points_label'),
          value: i18n.t('txt_deducted_points', { value: neededPoints }),
        },
      ]}
      sectionBottomLabel={i18n.t('txt_confirmation_warn')}
      onSubmit={() => void redeem()}
    />
  )
}
