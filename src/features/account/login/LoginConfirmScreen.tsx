import { StackActions } from '@react-navigation/native'
import { resetTabs } from '@/core/homePage'
import { i18n } from '@/core/language/i18n'
import { NavigationService, type ScreenProps } from '@/core/navigation'
import { EmptyActionView } from '@/ui/display/EmptyView'
import { ScreenContainer } from '@/ui/headers/SafeArea'
import { localLogout } from './localLogout'

/** Opens over any page when the member service no longer accepts the login. */
export function LoginConfirmScreen({ navigation }: ScreenProps<'LoginConfirm'>) {
  const logInAgain = async () => {
    await localLogout()
    // A partner's app is waiting for this login, and its page has a login form itself.
    if (navigation.getState().routes.some(({ name }) => name === 'SSOLogin')) {
      return navigation.dispatch(StackActions.popTo('SSOLogin', { token: null }, { merge: true }))
    }
    resetTabs(navigation)
    NavigationService.navigate('Login')
  }

  return (
    <ScreenContainer>
      <EmptyActionView
        icon="lock"
        title={i18n.t('txt_relogin_msg')}
        actionText={i18n.t('txt_ok')}
        onAction={() => void logInAgain()}
      />
    </ScreenContainer>
  )
}
