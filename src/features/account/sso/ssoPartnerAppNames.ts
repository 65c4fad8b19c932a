import { i18n } from '@/core/language/i18n'
import { buildSettings } from '@/core/settings/buildSettings'
import { splitList } from '@/core/values/lists'

/** The partners whose apps may ask who a member is, in the order of their names in the settings. */
export const ssoPartnerAppNames = [
  'TAPP1',
  'TAPP2',
  'TAPP3',
  'TAPP4',
  'TAPP5',
  'TAPP6',
  'TAPP7',
  'TAPP8',
  'TAPP9',
]

const names = {
  en: splitList(buildSettings.SSO_PARTNER_NAMES_EN),
  tc: splitList(buildSettings.SSO_PARTNER_NAMES_TC),
  sc: splitList(buildSettings.SSO_PARTNER_NAMES_SC),
}

/** Nothing for unknown partners, and for those without a name: members must know who asks. */
export function getPartnerName(appId: string): string | undefined {
  const place = ssoPartnerAppNames.indexOf(appId)
  return names[i18n.locale][place] || names.en[place]
}
