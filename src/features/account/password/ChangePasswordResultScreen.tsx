import { useEffect } from 'react'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { getRefusalText } from '@/core/requests/refusalText'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { updateBiometricPassword } from '@/features/account/biometrics/biometricRegistration'
import { actionCreators } from '@/features/account/profile/editProfileActions'
import { ResultPage } from '@/ui/results/ResultPage'

declare module '@/core/navigation' {
  interface RouteParams {
    ChangePasswordResult: { newPassword: string }
  }
}

/** Says how the change went, and lets biometric login follow it. */
export function ChangePasswordResultScreen({
  navigation,
  route,
}: ScreenProps<'ChangePasswordResult'>) {
  const { newPassword } = route.params
  const dispatch = useAppDispatch()
  const { password, error } = useAppSelector(state => state.changePasswordInfo)
  const member = useAppSelector(state => state.memberProfile.memberProfile?.content)
  const isChanged = password !== null
  useEffect(() => {
    if (isChanged && member)
      void updateBiometricPassword(member, newPassword).catch(() => undefined)
  }, [isChanged, member, newPassword])
  useEffect(() => () => void dispatch(actionCreators.changePasswordInitForm()), [dispatch])

  return (
    <ResultPage
      onClose={() => navigation.navigate('EditProfile')}
      {...(isChanged && {
        title: i18n.t('txt_confirmed'),
        outcome: 'success',
        text: i18n.t('txt_your_password_updated'),
      })}
      {...(error !== null && {
        title: i18n.t('txt_error'),
        outcome: 'error',
        text: getRefusalText(error),
      })}
    />
  )
}
