import { useNavigation } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { logFailure } from '@/core/reports/reportFailure'
import { urls } from '@/core/requests/urls'
import { useAppSelector } from '@/core/state'
import { useSingleRun } from '@/core/useSingleRun'
import { openCommentForm } from '@/features/settings/aboutUs/commentForms'
import { TextButton } from '@/ui/display/Button'

export function PointLinks() {
  const navigation = useNavigation<ScreenProps<'PointsBalance'>['navigation']>()
  const vipLanguage = useAppSelector(state => state.settings.vipLanguage)

  const handleParticipatingMalls = () =>
    navigation.navigate('Browser', {
      title: i18n.t('txt_participating_malls'),
      webUrl: urls.getParticipatingMallsUrl(vipLanguage),
      scrollEnabled: true,
    })
  const handleTermsAndCondition = () =>
    navigation.navigate('Browser', {
      title: i18n.t('txt_point_balance'),
      webUrl: i18n.t('url_terms_and_condition'),
    })
  const handleFaq = () =>
    navigation.navigate('Browser', {
      title: i18n.t('txt_point_balance_faq'),
      webUrl: urls.getFaqUrl(vipLanguage),
    })
  const [contactUs] = useSingleRun(() =>
    openCommentForm('programme', 'g').catch(logFailure('The comment form did not open')),
  )

  return (
    <View style={styles.links}>
      <View style={styles.column}>
        <TextButton
          label={i18n.t('txt_point_balance_participating_malls')}
          onPress={handleParticipatingMalls}
        />
        <TextButton label={i18n.t('txt_point_balance_tnc')} onPress={handleTermsAndCondition} />
      </View>
      <View style={styles.column}>
        <TextButton label={i18n.t('more_suggest')} onPress={() => void contactUs()} />
        <TextButton label={i18n.t('txt_point_balance_faq')} onPress={handleFaq} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  links: { flexDirection: 'row', paddingHorizontal: 20, paddingTop: 16, paddingBottom: 20 },
  column: { flex: 1, alignItems: 'flex-start' },
})
