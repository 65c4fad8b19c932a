import { useNavigation } from '@react-navigation/native'
import { i18n, type TextKey } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { urls } from '@/core/requests/urls'

/** Opens pages of the programme's public site: `onPress={openPage('privacy-policy', 'appSettings_pp')}`. */
export function useProgrammePage() {
  const navigation = useNavigation<ScreenProps<'Browser'>['navigation']>()
  return (file: string, title: TextKey) => () => {
    const webUrl = `${urls.loyaltySiteBaseUrl}/${i18n.locale}/${file}.html`
    navigation.navigate('Browser', { webUrl, hideNavHeader: false, title: i18n.t(title) })
  }
}
