import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import type { LangTag } from '@/core/language/langTags'
import type { ScreenProps } from '@/core/navigation'
import { urls } from '@/core/requests/urls'
import { WebView } from '@/platform/webView/WebView'
import { TryAgain } from '@/ui/display/TryAgain'
import { useFootInset } from '@/ui/display/useFootInset'
import { HeaderTitle } from '@/ui/headers/HeaderTitle'
import { NavHeader } from '@/ui/headers/NavHeader'
import { ScreenContainer } from '@/ui/headers/SafeArea'

declare module '@/core/navigation' {
  interface RouteParams {
    BirthdayOffer: undefined
  }
}

/** How the page calls its languages. */
const pageLanguages = { en: 'en', sc: 'zh-cn', tc: 'zh-tw' } as const satisfies LangTag

export function BirthdayOfferScreen({ navigation }: ScreenProps<'BirthdayOffer'>) {
  const [loads, setLoads] = useState(0)
  const title = i18n.t('txt_birthday_offer')
  return (
    <ScreenContainer>
      <NavHeader
        titleView={<HeaderTitle title={title} />}
        onPressLeftNav={() => navigation.goBack()}
        hideRightButton
      />
      <View style={[styles.page, { paddingBottom: useFootInset() }]}>
        <WebView
          key={loads}
          label={title}
          source={{ uri: urls.getBirthdayOfferUrl(pageLanguages[i18n.locale]) }}
          style={styles.page}
          failureView={<TryAgain onRetry={() => setLoads(loads + 1)} />}
        />
      </View>
    </ScreenContainer>
  )
}

const styles = StyleSheet.create({ page: { flex: 1 } })
