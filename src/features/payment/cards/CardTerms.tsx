import { i18n } from '@/core/language/i18n'
import { useProgrammePage } from '@/ui/browser/useProgrammePage'
import { AppText } from '@/ui/display/AppText'
import { TextLink } from '@/ui/display/TextLink'

export function CardTerms() {
  const openPage = useProgrammePage()
  return (
    <AppText look="body">
      {i18n.t('txt_terms_point_cash_personal_data_collection_1')}
      <TextLink onPress={openPage('terms-and-conditions', 'txt_terms_conditions')}>
        {i18n.t('txt_terms_point_cash_personal_data_collection_2')}
      </TextLink>
      {i18n.t('txt_terms_point_cash_personal_data_collection_3')}
      <TextLink onPress={openPage('privacy-policy', 'appSettings_pp')}>
        {i18n.t('txt_terms_point_cash_personal_data_collection_4')}
      </TextLink>
      {i18n.locale === 'en' ? '.' : '。'}
    </AppText>
  )
}
