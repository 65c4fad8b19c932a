import type { ImageSourcePropType } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { EmptyView } from '@/ui/display/EmptyView'

const picture = require('@/assets/images/icon_dining.png') as ImageSourcePropType

type DiningNoRecordProps = { customMessage?: string }

export function DiningNoRecord({ customMessage }: DiningNoRecordProps) {
  const text = customMessage || i18n.t('txt_dining_no_record_found')
  return <EmptyView image={picture} text={text} />
}
