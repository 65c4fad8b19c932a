import { useEffect, useState } from 'react'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { getRefusalText } from '@/core/requests/refusalText'
import { store, useAppDispatch } from '@/core/state'
import { actionCreators } from '@/features/account/profile/editProfileActions'
import { ResultPage } from '@/ui/results/ResultPage'

declare module '@/core/navigation' {
  interface RouteParams {
    ChangePasswordResult: undefined
  }
}

export function ChangePasswordResultScreen({ navigation }: ScreenProps<'ChangePasswordResult'>) {
  const dispatch = useAppDispatch()
  // Read once, so that a late answer to an earlier change is not shown.
  const [{ password, error }] = useState(() => store.getState().changePasswordInfo)
  useEffect(() => () => void dispatch(actionCreators.changePasswordInitForm()), [dispatch])

  return (
    <ResultPage
      onClose={() => navigation.navigate('EditProfile')}
      {...(password !== null && {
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
