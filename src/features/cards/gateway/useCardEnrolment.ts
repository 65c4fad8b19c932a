import { useNavigation } from '@react-navigation/native'
import { i18n } from '@/core/language/i18n'
import type { MemberId } from '@/core/member/memberReplies'
import { NavigationService, type RouteName } from '@/core/navigation'
import { logFailure } from '@/core/reports/reportFailure'
import { requireConnection } from '@/core/requests/requireConnection'
import { useSingleRun } from '@/core/useSingleRun'
import { whenInFront } from '@/core/whenInFront'
import { requireMemberId } from '@/features/account/profile/requireMemberId'
import { type Dialogs, useDialogs } from '@/ui/dialogs/dialogs'
import { paymentGatewayService } from './paymentGatewayService'
import { CARD_TYPE_UNION, type CARD_TYPE_VISA } from './paymentMethodTypes'
import { checkCreateSessionSuccess } from './paymentUtils'
import { ENROLL_ACTION } from './paymentWebViewActions'

/** Mastercards are registered like Visa cards. */
export type EnrolledCardType = typeof CARD_TYPE_VISA | typeof CARD_TYPE_UNION

/** The gateway's page that registers a card. Undefined if there is none; the reason has then been shown. */
export async function findEnrolmentPage(
  cardType: EnrolledCardType,
  { alert }: Pick<Dialogs, 'alert'>,
  getUnionPayPage: (
    memberId: MemberId,
  ) => string = paymentGatewayService.getEnrollUnionPayWebpageUrl,
): Promise<string | undefined> {
  if (!(await requireConnection())) return undefined
  const memberId = await requireMemberId()
  if (!memberId) return undefined
  if (cardType === CARD_TYPE_UNION) return getUnionPayPage(memberId)
  try {
    const session = await paymentGatewayService.postVisaMasterCreateTokenizationSession(memberId)
    if (!checkCreateSessionSuccess(session)) {
      return void alert(i18n.t('txt_enroll_card_failure_message'))
    }
    const { sessionId, successIndicator } = session
    return paymentGatewayService.getEnrollVisaMasterWebpageUrl(
      sessionId,
      successIndicator,
      memberId,
    )
  } catch (error) {
    // An alert for a lost connection has been shown already.
    logFailure('The registration of a card did not begin')(error)
    return undefined
  }
}

/** The gateway's page returns to `page`, with `redirectToConfirmPage`. */
export function useCardEnrolment(page: RouteName) {
  const navigation = useNavigation()
  const dialogs = useDialogs()

  return useSingleRun(async (cardType: EnrolledCardType) => {
    const redirectUrl = await findEnrolmentPage(cardType, dialogs)
    if (!redirectUrl) return
    await whenInFront(navigation)
    NavigationService.navigate('PaymentGatewayWebview', {
      webViewAction: ENROLL_ACTION,
      redirectUrl,
      customHeaderText: i18n.t('txt_online_payment_screen_title'),
      paymentFinishRedirectObject: { redirectSuccessPage: page, redirectFailurePage: page },
    })
  })
}
