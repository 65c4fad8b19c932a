import { i18n } from '@/core/language/i18n'
import { Browser } from '@/ui/browser/Browser'
import { EmptyView } from '@/ui/display/EmptyView'

type MallWebPageProps = {
  /** Empty if the mall has no such page. */
  url: string
  title: string
}

export function MallWebPage({ url, title }: MallWebPageProps) {
  if (url === '') return <EmptyView image="mall" text={i18n.t('txt_no_record_found')} />
  return <Browser isComponent webUrl={url} title={title} />
}
