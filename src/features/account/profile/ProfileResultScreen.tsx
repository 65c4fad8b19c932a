import { useEffect, useEffectEvent, useState } from 'react'
import { briefly } from '@/core/briefly'
import { resetTabs } from '@/core/homePage'
import { i18n } from '@/core/language/i18n'
import { NavigationService, type ScreenProps } from '@/core/navigation'
import { findLogin } from '@/core/session/session'
import { store } from '@/core/state'
import { ListSpinner } from '@/ui/display/Spinner'
import { ResultPage } from '@/ui/results/ResultPage'
import { refreshProfile } from './refreshProfile'

declare module '@/core/navigation' {
  interface RouteParams {
    /** The page after this one; by default the member zone. */
    UpdateUserProfileResult: { redirect?: 'Home' | 'More' } | undefined
  }
}

/** Says that the profile has been saved, after the app has loaded the new one, or soon will. */
export function ProfileResultScreen({ navigation, route }: ScreenProps<'UpdateUserProfileResult'>) {
  // Read once, so that a late answer to an earlier save is not shown.
  const [saved] = useState(() => store.getState().editProfileInfo.editProfile)
  const [isLoading, setIsLoading] = useState(true)

  const refresh = useEffectEvent(async () => {
    const token = await findLogin()
    if (!token) return NavigationService.navigate('LoginConfirm')
    await briefly(refreshProfile())
  })
  useEffect(() => void refresh().then(() => setIsLoading(false)), [])

  const close = () => {
    resetTabs(navigation)
    NavigationService.navigate(route.params?.redirect ?? 'More')
  }

  const isSaved = !isLoading && saved !== null && 'status' in saved
  return (
    <ResultPage
      onClose={close}
      {...(isSaved && {
        title: i18n.t('txt_confirmed'),
        outcome: 'success',
        text: i18n.t('txt_your_profile_updated'),
      })}
    >
      {isLoading && <ListSpinner />}
    </ResultPage>
  )
}
