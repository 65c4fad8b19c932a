import { i18n } from '@/core/language/i18n'

/** A price in points, in Hong Kong dollars, or in both on two lines. */
export function getRedemptionMethodDescriptionText(points: number, cash: number): string {
  const inPoints = `${points}${i18n.t('txt_pts')}`
  const inCash = `${i18n.t('txt_label_HKD')}${cash}`
  if (points > 0 && cash > 0) return `${inPoints}\n + ${inCash}`
  if (points > 0) return inPoints
  return cash > 0 ? inCash : i18n.t('txt_point_cash_reward_free_label')
}
