import { i18n } from '@/core/language/i18n'
import { EmptyView } from '@/ui/display/EmptyView'

/** The place of a tab that is on its way. */
export const ComingTab = () => <EmptyView image="clock" text={i18n.t('txt_empty_status_content')} />
