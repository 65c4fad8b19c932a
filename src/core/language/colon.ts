import { i18n } from './i18n'

/** A label with its value, or a label alone: "Coupon ID: CC2006", "優惠券編號：CC2006". */
export const withColon = (label: string, value = '') =>
  i18n.locale === 'en' ? `${label}: ${value}`.trimEnd() : `${label}：${value}`
