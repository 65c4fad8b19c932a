import { useEffect, useState } from 'react'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { store, useAppDispatch } from '@/core/state'
import { actionCreators } from '@/features/account/login/loginActions'
import { ResultPage } from '@/ui/results/ResultPage'

declare module '@/core/navigation' {
  interface RouteParams {
    ForgotPasswordResult: undefined
  }
}

export function ForgotPasswordResultScreen({ navigation }: ScreenProps<'ForgotPasswordResult'>) {
  const dispatch = useAppDispatch()
  // Read once, as another form may open over this page, and empties the slice.
  const [status] = useState(() => store.getState().forgotPasswordInfo.forgotPassword?.status)
  useEffect(() => () => void dispatch(actionCreators.initFlagForgotPassword()), [dispatch])

  return (
    <ResultPage
      onClose={() => navigation.popTo('ForgotPassword')}
      {...(status === 'S000' && {
        title: i18n.t('txt_submitted'),
        outcome: 'success',
        text: i18n.t('txt_send_new_password_to_registered_email'),
      })}
    />
  )
}
