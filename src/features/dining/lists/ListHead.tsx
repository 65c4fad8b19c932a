import type { ReactNode } from 'react'
import { i18n } from '@/core/language/i18n'
import { ErrorStrip } from '@/ui/display/NoticeStrip'

type ListHeadProps = {
  /** There are rows, but they could not be brought up to date. */
  isOutdated: boolean
  children?: ReactNode
}

/** Scrolls with the rows, above them. The list's own strip would be under the search box that floats there. */
export const ListHead = ({ isOutdated, children }: ListHeadProps) => (
  <>
    {children}
    {isOutdated && <ErrorStrip text={i18n.t('txt_network_timeout_pop_up_message')} />}
  </>
)
