import type { ReactNode } from 'react'
import { i18n } from '@/core/language/i18n'
import { ErrorStrip } from '@/ui/display/NoticeStrip'

type ListHeadProps = {
  /** The rows are shown, but could not be updated. */
  isOutdated: boolean
  children?: ReactNode
}

/** Scrolls above the rows. The list's own error message would be hidden below the floating search box. */
export const ListHead = ({ isOutdated, children }: ListHeadProps) => (
  <>
    {children}
    {isOutdated && <ErrorStrip text={i18n.t('txt_network_timeout_pop_up_message')} />}
  </>
)
