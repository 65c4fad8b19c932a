import { useNavigation } from '@react-navigation/native'
import type { NativeStackNavigationProp } from '@react-navigation/native-stack'
import { i18n } from '@/core/language/i18n'
import { NavigationService, type ParamList } from '@/core/navigation'
import { getUserLogin } from '@/core/session/session'
import { useSingleRun } from '@/core/useSingleRun'
import { offerBiometrics } from '@/features/account/biometrics/offerBiometrics'
import {
  type EnrollInfo,
  type RedeemInfo,
  type RedemptionParams,
  toRedemptionParams,
} from '@/features/payment/redeemForm'
import { useDialogs } from '@/ui/dialogs/dialogs'

const CONFIRMATION = 'PointCashRewardRedeemConfirm'

/** The token; null for a guest, undefined if the phone can't read it. */
const readLogin = () => getUserLogin().catch(() => undefined)

/** Guests have to log in first. If the member leaves the page before that, nothing opens. */
export function useRedemptionStart() {
  const navigation = useNavigation<NativeStackNavigationProp<ParamList>>()
  const { alert } = useDialogs()

  const [redeem] = useSingleRun(
    async (
      choice: Omit<RedeemInfo, 'selectedMallId'>,
      selectedMallId: number | null,
      report: () => void,
    ) => {
      if (selectedMallId === null) {
        return void alert(i18n.t('txt_redeem_error_missing_mall_selection'))
      }
      const redeemForm = { redeemInfo: { ...choice, selectedMallId } }
      const next = toRedemptionParams(redeemForm)
      const target = next.requirePrice > 0 ? 'PaymentMethodSelectPage' : CONFIRMATION
      const loginToken = await readLogin()
      if (loginToken === undefined || !navigation.isFocused()) return
      offerBiometrics()
      if (loginToken) {
        report()
        NavigationService.open(target, next)
      } else {
        navigation.replace('Login', { nextRouteToReplace: target, nextRouteParams: next })
      }
    },
  )

  const [enroll] = useSingleRun(async (enrollInfo: EnrollInfo) => {
    const next: RedemptionParams = { redeemForm: { enrollInfo }, nextRouteToReplace: CONFIRMATION }
    const loginToken = await readLogin()
    if (loginToken === undefined || !navigation.isFocused()) return
    if (loginToken) NavigationService.open(CONFIRMATION, next)
    else navigation.navigate('Login', { nextRouteToReplace: CONFIRMATION, nextRouteParams: next })
  })

  return { redeem, enroll }
}
