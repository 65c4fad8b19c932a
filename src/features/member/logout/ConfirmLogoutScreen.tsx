import { useEffect, useEffectEvent } from 'react'
import { redirectToHomePage } from '@/core/homePage'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { logOut } from '@/features/account/login/logOut'
import { useDialogs } from '@/ui/dialogs/dialogs'

declare module '@/core/navigation' {
  interface RouteParams {
    ConfirmLogout: undefined
  }
}

/** Transparent: the page below stays as it is, unless the member logs out. */
export function ConfirmLogoutScreen({ navigation }: ScreenProps<'ConfirmLogout'>) {
  const dialogs = useDialogs()
  const ask = useEffectEvent(async () => {
    const isSure = await dialogs.isConfirmed(i18n.t('txt_confirm_logout'), { isLeftByBack: true })
    if (!isSure) return navigation.goBack()
    await logOut()
    redirectToHomePage(navigation)
  })
  useEffect(() => void ask(), [])
  return null
}
