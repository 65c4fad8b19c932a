import { i18n } from '@/core/language/i18n'
import { TitledScreen } from '@/ui/headers/TitledScreen'
import type { PickupOrder } from '../../partner/partnerReplies'

declare module '@/core/navigation' {
  interface RouteParams {
    /** The meals that the member has ordered, as they were when the page was opened. */
    PickupRecord: { myPickupData?: PickupOrder[] } | undefined
  }
}

export function PickupRecordScreen() {
  return <TitledScreen title={i18n.t('txt_my_order_title')} />
}
