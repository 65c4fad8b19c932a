import { useState } from 'react'
import { ScrollView } from 'react-native'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { FormScreenFrame } from '@/ui/headers/FormScreenFrame'
import type { SortingAndFilterParams } from './sortingAndFilter'

declare module '@/core/navigation' {
  interface RouteParams {
    SortingAndFilter: SortingAndFilterParams
  }
}

/** Hands what a shopper chooses to the page that is open under it. */
export function SortingAndFilterScreen({ navigation, route }: ScreenProps<'SortingAndFilter'>) {
  const [params] = useState(route.params)
  const { redirectPage, redirectIndex: selectedIndex, currentFilterOption = null } = params

  const confirm = () =>
    navigation.navigate(redirectPage, {
      selectedIndex,
      updateSortingAndFilterSelection: true,
      isHaveInventoryFilter: params.isHaveInventoryFilter ?? false,
      selectedFilterOptionMap: params.selectedFilterOptionMap ?? [],
      selectedSingleLayerFilterOptionList: params.selectedSingleLayerFilterOptionList ?? [],
      currentSortingSelection: params.currentSortingSelection,
      currentFilterOption,
    })

  return (
    <FormScreenFrame
      title={i18n.t('txt_sort_and_filter')}
      onLeftButtonPress={() => navigation.navigate(redirectPage, { selectedIndex })}
      onRightButtonPress={confirm}
    >
      <ScrollView />
    </FormScreenFrame>
  )
}
