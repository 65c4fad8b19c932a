import { useState } from 'react'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { FoldingSection } from '@/ui/display/FoldingSection'
import { FormScreenFrame } from '@/ui/headers/FormScreenFrame'
import { CategoryRows } from '@/ui/sortAndFilter/CategoryCheckList'
import { receiptStatusActions } from './receiptStatusActions'

declare module '@/core/navigation' {
  interface RouteParams {
    ReceiptFilter: undefined
  }
}

const statuses = [
  { text: 'txt_processing', value: 'W' },
  { text: 'txt_successful', value: 'A' },
  { text: 'txt_rejected', value: 'R' },
] as const

export function ReceiptFilterScreen({ navigation }: ScreenProps<'ReceiptFilter'>) {
  const dispatch = useAppDispatch()
  const { categories } = useAppSelector(state => state.receiptStatus.filter)
  const [ticks, setTicks] = useState(() => ({
    isAllSelected: categories.length === 0,
    categories: statuses.map(({ text, value }) => ({
      name: i18n.t(text),
      value,
      selected: categories.length === 0 || categories.includes(value),
    })),
  }))

  function confirm() {
    const chosen = ticks.categories.filter(({ selected }) => selected).map(({ value }) => value)
    dispatch(receiptStatusActions.updateFilter({ categories: ticks.isAllSelected ? [] : chosen }))
    navigation.goBack()
  }

  return (
    <FormScreenFrame title={i18n.t('txt_filter_title')} onRightButtonPress={confirm}>
      <FoldingSection title={i18n.t('txt_status_category')} isOpen>
        <CategoryRows ticks={ticks} onChange={setTicks} />
      </FoldingSection>
    </FormScreenFrame>
  )
}
