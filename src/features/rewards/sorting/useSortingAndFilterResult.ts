import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native'
import type { NativeStackNavigationProp } from '@react-navigation/native-stack'
import { useEffect, useEffectEvent } from 'react'
import type { ParamList } from '@/core/navigation'
import type { SortingAndFilterReturn } from './sortingAndFilter'

/** The parameters after the result was read. */
const noResult: Record<keyof SortingAndFilterReturn, null> = {
  updateSortingAndFilterSelection: null,
  isHaveInventoryFilter: null,
  selectedFilterOptionMap: null,
  selectedSingleLayerFilterOptionList: null,
  currentSortingSelection: null,
  currentFilterOption: null,
}

/** Calls back with the confirmed result of the screen that this segment has opened. */
export function useSortingAndFilterResult(onConfirm: (result: SortingAndFilterReturn) => void) {
  const navigation = useNavigation<NativeStackNavigationProp<ParamList, 'PointCashReward'>>()
  const { params } = useRoute<RouteProp<ParamList, 'PointCashReward'>>()
  const confirm = useEffectEvent(onConfirm)
  useEffect(() => {
    if (!params?.updateSortingAndFilterSelection) return
    confirm(params)
    navigation.setParams(noResult)
  }, [navigation, params])
}
