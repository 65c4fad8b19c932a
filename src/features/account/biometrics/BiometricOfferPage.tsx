import { useNavigation } from '@react-navigation/native'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { HtmlContentView } from '@/ui/browser/HtmlContentView'
import { AppText } from '@/ui/display/AppText'
import { Button } from '@/ui/display/Button'
import { TintDisc } from '@/ui/display/TintDisc'
import { FormScroll } from '@/ui/fields/FormScroll'
import { ScreenContainer } from '@/ui/headers/SafeArea'
import { getBiometricTerms } from './biometricTerms'

type BiometricOfferPageProps = {
  onEnable: () => void
  onDecline: () => void
  /** The fields for missing login data. */
  children?: ReactNode
}

export function BiometricOfferPage({ onEnable, onDecline, children }: BiometricOfferPageProps) {
  const navigation = useNavigation<ScreenProps<'BiometricLogin'>['navigation']>()
  /** A second tap may come before the page has closed. */
  const once = (answer: () => void) => () => {
    if (navigation.isFocused()) answer()
  }
  const openTerms = () => navigation.navigate('Browser', getBiometricTerms())

  return (
    <ScreenContainer>
      <FormScroll contentContainerStyle={styles.content}>
        <View style={styles.picture}>
          <TintDisc icon="faceId" />
        </View>
        <AppText look="itemHeading" role="heading" style={styles.title}>
          {i18n.t('txt_biometric_page_title')}
        </AppText>
        <HtmlContentView content={i18n.t('txt_biometric_page_desc')} onPressLink={openTerms} />
        {children}
        <View style={styles.answers}>
          <Button
            kind="outline"
            label={i18n.t('txt_later')}
            onPress={once(onDecline)}
            style={styles.answer}
          />
          <Button label={i18n.t('txt_enable')} onPress={once(onEnable)} style={styles.answer} />
        </View>
      </FormScroll>
    </ScreenContainer>
  )
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: 'center', gap: 16, padding: 24 },
  picture: { alignItems: 'center' },
  title: { textAlign: 'center' },
  answers: { flexDirection: 'row', gap: 12, marginTop: 12 },
  answer: { flex: 1 },
})
