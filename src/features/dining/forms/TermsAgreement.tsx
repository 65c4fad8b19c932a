import { i18n } from '@/core/language/i18n'
import { getLanguageCodeFromLanguageSetting } from '@/core/language/languageCodes'
import { NavigationService } from '@/core/navigation'
import { useAppSelector } from '@/core/state'
import { CheckBoxRow } from '@/ui/fields/CheckBoxRow'
import type { DiningScreen } from '../partner/partnerAddresses'
import { diningTermAndConditionUrl } from '../texts/diningUtil'

type TermsAgreementProps = {
  isAgreed: boolean
  onChange: (isAgreed: boolean) => void
  /** Under the box. */
  error: string
  /** These two say whose terms they are. */
  ticketType: string
  screen: DiningScreen
  /** Of the page with the terms. */
  title: string
}

/** The terms of the restaurant partner, and whether the guest agrees. */
export function TermsAgreement({
  isAgreed,
  onChange,
  error,
  ticketType,
  screen,
  title,
}: TermsAgreementProps) {
  const aboutUs = useAppSelector(state => state.aboutUs.aboutUs)
  const language = useAppSelector(({ settings }) =>
    getLanguageCodeFromLanguageSetting(settings.vipLanguage),
  )
  function openTerms() {
    const webUrl = diningTermAndConditionUrl(ticketType, aboutUs, language, screen)
    NavigationService.navigate('Browser', { title, webUrl })
  }
  return (
    <CheckBoxRow
      checked={isAgreed}
      onChange={({ checked }) => onChange(checked)}
      label={i18n.t('txt_ticket_now_tnc')}
      onLabelPress={openTerms}
      error={error}
    />
  )
}
