import { useNavigation } from '@react-navigation/native'
import type { NativeStackNavigationProp } from '@react-navigation/native-stack'
import { i18n } from '@/core/language/i18n'
import { NavigationService, type ParamList } from '@/core/navigation'
import { logFailure } from '@/core/reports/reportFailure'
import { getUserLogin } from '@/core/session/session'
import { setStorageText } from '@/core/settings/storage'
import { storageKeys } from '@/core/settings/storageKeys'
import { useSingleRun } from '@/core/useSingleRun'
import { whenInFront } from '@/core/whenInFront'
import {
  type EnrollInfo,
  getAmountsDue,
  type RedeemInfo,
  type RedemptionParams,
} from '@/features/redemption/redeemForm'
import {
  POINT_CASH_NAME_FIELD,
  retrieveTextByFieldTagAndType,
} from '@/features/rewards/pointCashRewardUtil/rewardTexts'
import { useDialogs } from '@/ui/dialogs/dialogs'

const CONFIRMATION = 'PointCashRewardRedeemConfirm'

/** The token, null for a guest; nothing where the phone can't tell. */
const findLogin = () => getUserLogin().catch(() => undefined)

/** Lead from the page of a reward to where it is paid or confirmed, and guests over the login. */
export function useRedeeming() {
  const navigation = useNavigation<NativeStackNavigationProp<ParamList>>()
  const { alert } = useDialogs()

  const [redeem] = useSingleRun(
    async (
      choice: Omit<RedeemInfo, 'selectedMallId'>,
      { selectedMallId, skipPopToTop }: { selectedMallId: number | null; skipPopToTop?: boolean },
      report: () => void,
    ) => {
      if (selectedMallId === null) {
        return void alert(i18n.t('txt_redeem_error_missing_mall_selection'))
      }
      const { pointCashReward, rewardType } = choice
      const { cash } = getAmountsDue(choice)
      const next: RedemptionParams = {
        skipPopToTop,
        redeemForm: { redeemInfo: { ...choice, selectedMallId } },
        nextRouteToReplace: CONFIRMATION,
        requirePrice: cash,
        redeemItemTitle: retrieveTextByFieldTagAndType(
          pointCashReward,
          POINT_CASH_NAME_FIELD,
          rewardType,
        ),
      }
      const target = cash > 0 ? 'PaymentMethodSelectPage' : CONFIRMATION
      const loginToken = await findLogin()
      if (loginToken === undefined) return
      // The confirmation offers the finger or the face in place of the password.
      setStorageText(storageKeys.IS_BIO_AUTH_REQUIRE, 'true').catch(
        logFailure('The confirmation will ask for the password'),
      )
      await whenInFront(navigation)
      if (loginToken) {
        report()
        NavigationService.navigate(target, next)
      } else {
        navigation.replace('Login', { nextRouteToReplace: target, nextRouteParams: next })
      }
    },
  )

  const [enroll] = useSingleRun(async (enrollInfo: EnrollInfo) => {
    const next: RedemptionParams = { redeemForm: { enrollInfo }, nextRouteToReplace: CONFIRMATION }
    const loginToken = await findLogin()
    if (loginToken === undefined) return
    await whenInFront(navigation)
    if (loginToken) NavigationService.navigate(CONFIRMATION, next)
    else navigation.navigate('Login', { nextRouteToReplace: CONFIRMATION, nextRouteParams: next })
  })

  return { redeem, enroll }
}
