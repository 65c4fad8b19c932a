import { i18n } from '@/core/language/i18n'
import { Price } from '@/ui/cards/Price'

type EventPointsLabelProps = { value: number | null; isHeadline?: boolean }

/** The price of an event for each person. */
export function EventPointsLabel({ value, ...look }: EventPointsLabelProps) {
  const text = value ? `${value} ${i18n.t('txt_pts')}` : i18n.t('txt_events_free_to_join')
  return <Price text={text} {...look} />
}
