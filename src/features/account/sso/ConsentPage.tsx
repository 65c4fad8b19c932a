import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { reportLater } from '@/core/reports/analytics'
import { getAlertText } from '@/core/requests/refusalText'
import { urls } from '@/core/requests/urls'
import { useAppSelector } from '@/core/state'
import type { LoginForm } from '@/features/account/login/loginActions'
import { LoginFields } from '@/features/account/login/LoginFields'
import { firebaseAnalytics } from '@/platform/firebaseAnalytics'
import { AppText } from '@/ui/display/AppText'
import { Button, TextButton } from '@/ui/display/Button'
import { TextLink } from '@/ui/display/TextLink'
import { FormScroll } from '@/ui/fields/FormScroll'
import { FieldError } from '@/ui/fields/TextField'
import { ScreenContainer } from '@/ui/headers/SafeArea'
import { commonImages } from '@/ui/images'
import { LoadingOverlay } from '@/ui/overlays/LoadingOverlay'
import { Picture } from '@/ui/pictures/Picture'
import { getPartnerName } from './ssoPartnerAppNames'
import { usePartnerLogin } from './usePartnerLogin'

const track = (name: string) =>
  reportLater(() => firebaseAnalytics.logEvent('click_event', { name }))

const fieldEvents = { phone: 'sso_mobile_input', password: 'sso_password_input' }

export function ConsentPage(props: ScreenProps<'SSOLogin'>) {
  const { navigation, route } = props
  const { appId, token, phonePrefix = '852', phone = '' } = route.params
  const [form, setForm] = useState<LoginForm>({ phonePrefix, phone, password: '' })
  const { confirm, decline, isAtWork } = usePartnerLogin(props)
  const { vipLanguage } = useAppSelector(state => state.settings)
  const error = useAppSelector(state => state.loginInfo.error)
  const profile = useAppSelector(state => state.memberProfile)
  // The partner also needs the member's profile.
  const profileErrorText = getAlertText(profile.error)
  const partnerName = { app_name: getPartnerName(appId) }

  function openTerms() {
    track('sso_terms_and_conditions')
    const webUrl = urls.getSSOTncUrl(vipLanguage)
    navigation.navigate('Browser', {
      title: i18n.t('txt_sso_tnc_btn'),
      webUrl,
      scrollEnabled: true,
    })
  }

  function register() {
    track('sso_registration')
    const webUrl = urls.getSSORegistrationUrl(i18n.locale, appId)
    navigation.navigate('Browser', { title: i18n.t('txt_new_registration'), webUrl })
  }

  function press(event: string, act: () => void) {
    track(event)
    act()
  }

  return (
    <ScreenContainer>
      <FormScroll contentContainerStyle={styles.content}>
        <Picture source={commonImages.IMG_LOGO_HORIZONTAL} alt="The Vantor" style={styles.logo} />
        <AppText look="rowTitle" role="heading" style={styles.centred}>
          {i18n.t(token ? 'txt_sso_desc1_logged_in' : 'txt_sso_desc1', partnerName)}
        </AppText>
        <AppText look="body" style={styles.centred}>
          {i18n.t('txt_sso_tnc_desc1')}
          <TextLink onPress={openTerms}>{i18n.t('txt_sso_tnc_btn')}</TextLink>
          {i18n.t('txt_sso_tnc_desc2', partnerName)}
        </AppText>
        {token ? (
          <>
            <FieldError text={profileErrorText} />
            <Button
              label={i18n.t('txt_sso_continue')}
              onPress={() => press('sso_continue', () => void confirm())}
            />
          </>
        ) : (
          <>
            <LoginFields
              form={form}
              onChange={changes => setForm(shown => ({ ...shown, ...changes }))}
              error={error}
              onLeaveField={field => track(fieldEvents[field])}
            />
            <Button
              label={i18n.t('txt_sso_continue')}
              onPress={() => press('sso_login', () => void confirm(form))}
            />
            <View style={styles.registration}>
              <AppText look="body">{i18n.t('txt_sso_new_registration')} </AppText>
              <TextButton
                label={i18n.t('txt_sso_registration_now')}
                weight="bold"
                onPress={register}
              />
            </View>
          </>
        )}
        <Button
          kind="outline"
          label={i18n.t('txt_sso_back')}
          onPress={() => press('sso_cancel', decline)}
        />
      </FormScroll>
      <LoadingOverlay isVisible={isAtWork || profile.isLoading} onBack={decline} />
    </ScreenContainer>
  )
}

const styles = StyleSheet.create({
  content: { gap: 20, padding: 24 },
  logo: { alignSelf: 'center', marginVertical: 20 },
  centred: { textAlign: 'center' },
  registration: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
  },
})
