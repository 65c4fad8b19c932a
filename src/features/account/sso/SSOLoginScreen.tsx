import { useEffect, useEffectEvent } from 'react'
import { redirectToHomePage } from '@/core/homePage'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { useDialogs } from '@/ui/dialogs/dialogs'
import { ScreenContainer } from '@/ui/headers/SafeArea'
import { ConsentPage } from './ConsentPage'
import type { Partner } from './partnerMessages'
import { getPartnerName } from './ssoPartnerAppNames'

declare module '@/core/navigation' {
  interface RouteParams {
    SSOLogin: Partner & {
      /** The member's login when the link arrived. Without one, the page shows a login form. */
      token: string | null
      phonePrefix?: string
      phone?: string
    }
  }
}

type Props = ScreenProps<'SSOLogin'>

export function SSOLoginScreen(props: Props) {
  const Page = getPartnerName(props.route.params.appId) ? ConsentPage : UnknownPartnerPage
  return <Page {...props} />
}

/** An unknown app gets no answer, not even that nobody is logged in. */
function UnknownPartnerPage({ navigation }: Props) {
  const dialogs = useDialogs()
  const refuse = useEffectEvent(async () => {
    await dialogs.alert(i18n.t('txt_sso_invalid_app_id'))
    redirectToHomePage(navigation)
  })
  useEffect(() => void refuse(), [])
  return <ScreenContainer />
}
