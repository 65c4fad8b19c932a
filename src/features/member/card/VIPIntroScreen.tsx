import { useEffect } from 'react'
import { StyleSheet } from 'react-native'
import { getLanguageCodeFromLanguageSetting } from '@/core/language/languageCodes'
import type { ScreenProps } from '@/core/navigation'
import { logFailure } from '@/core/reports/reportFailure'
import { urls } from '@/core/requests/urls'
import { setStorageText } from '@/core/settings/storage'
import { storageKeys } from '@/core/settings/storageKeys'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { actionCreators as homeActions } from '@/features/home/homeActions'
import { SinglePage } from '@/ui/browser/SinglePage'
import { FootCover } from '@/ui/display/useFootInset'
import { SafeArea } from '@/ui/headers/SafeArea'
import { ClosingBar } from '@/ui/results/ClosingBar'
import { colors } from '@/ui/theme'

declare module '@/core/navigation' {
  interface RouteParams {
    VIPIntro: {
      /** Write-only. */
      isPopUpFromProfilePage: boolean
      /** Write-only. */
      nextRoute: 'Login'
    }
  }
}

/** The introduction to the programme. It opens only once on each installation. */
export function VIPIntroScreen({ navigation }: ScreenProps<'VIPIntro'>) {
  const dispatch = useAppDispatch()
  const vipLanguage = useAppSelector(state => state.settings.vipLanguage)
  const address = `${urls.vipIntroUrl}${getLanguageCodeFromLanguageSetting(vipLanguage)}/`

  useEffect(() => {
    dispatch(homeActions.updateVIPIntroStatus(true))
    setStorageText(storageKeys.SHOW_VIP_INTRO, 'true').catch(
      logFailure('The introduction will be shown again'),
    )
  }, [dispatch])

  return (
    <SafeArea edges={['top', 'left', 'right']} style={styles.screen}>
      <FootCover value="nothing">
        <SinglePage label="The Vantor" address={address} />
      </FootCover>
      <ClosingBar onPress={() => navigation.goBack()} />
    </SafeArea>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.gold } })
