import type { Records } from '@/core/database/records'
import { i18n } from '@/core/language/i18n'
import { TitledScreen } from '@/ui/headers/TitledScreen'

declare module '@/core/navigation' {
  interface RouteParams {
    /** A table that the member has booked. */
    MyRecordDetail: { record: Records['DiningBookingReservation'] }
  }
}

export function MyRecordDetailScreen() {
  return <TitledScreen title={i18n.t('txt_myrecord_detail_title')} />
}
