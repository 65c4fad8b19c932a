import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { answered } from '@/core/runWorkers'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { useSingleRun } from '@/core/useSingleRun'
import { whenInFront } from '@/core/whenInFront'
import type { FreeHoursParams } from '@/features/parking/car/carInfo'
import { refreshParkedCars } from '@/features/parking/member/refreshParkedCars'
import {
  getRedeemErrorMessage,
  PARKING_REDEEM_SUCCESS,
} from '@/features/parking/rules/redeemStatus'
import { useDialogs } from '@/ui/dialogs/dialogs'
import { bonusPointRedemption, bonusPointsRedemptionActions } from './bonusPointsRedemptionActions'
import { ConfirmationPanel } from './ConfirmationPanel'
import { freeHoursReports } from './freeHoursReports'
import { requireMember } from './requireMember'

declare module '@/core/navigation' {
  interface RouteParams {
    BonusPointsRedeemConfirmation: {
      parkingInfo: FreeHoursParams['carInfo']
      callback: FreeHoursParams['callback']
    }
  }
}

/** Takes the free hours for points that the member has chosen. */
export function BonusPointsRedeemConfirmationScreen({
  navigation,
  route,
}: ScreenProps<'BonusPointsRedeemConfirmation'>) {
  const { parkingInfo, callback } = route.params
  const { countedHours, neededPoints, giftId } = useAppSelector(
    state => state.BonusPointsRedemption,
  )
  const dispatch = useAppDispatch()
  const { alert } = useDialogs()

  const [redeem, isRedeeming] = useSingleRun(async () => {
    freeHoursReports.click('confirm_redeem_point_click', parkingInfo)
    const member = await requireMember()
    if (!member) return
    const redemption = { ...parkingInfo, ...member, giftId }
    const answer = await answered(
      dispatch(bonusPointsRedemptionActions.redeemByBonusPoints(redemption)),
    )
    if (!bonusPointRedemption.finished.match(answer)) return
    const { status } = answer.payload
    if (status !== PARKING_REDEEM_SUCCESS) return void alert(getRedeemErrorMessage(status))

    callback(true)
    void refreshParkedCars(parkingInfo)
    const freeHrTill = 'freeHrTill' in answer.payload ? answer.payload.freeHrTill : ''
    await whenInFront(navigation)
    navigation.navigate('ParkingRedemptionSuccess', {
      successInfo: { countedHours, freeHrTill },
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
