import { i18n } from '@/core/language/i18n'
import { EmptyView } from '@/ui/display/EmptyView'

/** In place of tickets and bookings. */
export const MyRecordEmpty = () => (
  <EmptyView image="ticket" text={i18n.t('txt_dining_no_record_found')} />
)
