import { StackActions } from '@react-navigation/native'
import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { AppText } from '@/ui/display/AppText'
import { useBackFromCover } from '@/ui/headers/useBackKey'
import { ResultPage } from '@/ui/results/ResultPage'
import { centredText } from '@/ui/theme'

declare module '@/core/navigation' {
  interface RouteParams {
    ParkingRedemptionSuccess: {
      /** The free hours, and their end in the car park's own format; missing if that is unknown. */
      successInfo: { countedHours: number; freeHrTill?: string }
      renderPointBonusRegistrationResult?: () => ReactNode
      /** The page for the back key or a browser's back button; without it they do nothing. */
      backTo?: 'BonusPointsRedemption'
    }
  }
}

export function ParkingRedemptionSuccessScreen({
  navigation,
  route,
}: ScreenProps<'ParkingRedemptionSuccess'>) {
  const { successInfo, renderPointBonusRegistrationResult, backTo } = route.params
  const { countedHours, freeHrTill } = successInfo
  // "Back" must not lead to the button that has just ordered the hours.
  useBackFromCover(() => {
    if (backTo) navigation.dispatch(StackActions.popTo(backTo, undefined, { merge: true }))
  })

  const hours =
    countedHours === 1 ? 'txt_head_of_redeem_one_hour' : 'txt_head_of_redeem_multi_hours'
  return (
    <ResultPage
      title={i18n.t('txt_bonus_point_redeem_success')}
      outcome="success"
      onClose={() => navigation.navigate('Parking')}
    >
      <AppText look="rowTitle" style={centredText}>
        <AppText look="groupLabel">{i18n.t(hours, { value: countedHours })}</AppText>{' '}
        {i18n.t('txt_tail_of_redeem_hours')}
      </AppText>
      {freeHrTill && (
        <AppText look="rowTitle" style={[centredText, styles.end]}>
          {i18n.t('txt_bonus_point_parking_time_state')}{' '}
          <AppText look="groupLabel">
            {i18n.t('txt_tail_of_bonus_point_parking_time_state', { value: freeHrTill })}
          </AppText>
        </AppText>
      )}
      {renderPointBonusRegistrationResult?.()}
    </ResultPage>
  )
}

const styles = StyleSheet.create({ end: { marginTop: 12 } })
