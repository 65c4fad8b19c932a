import { type RouteProp, useIsFocused, useNavigation, useRoute } from '@react-navigation/native'
import type { NativeStackNavigationProp } from '@react-navigation/native-stack'
import { useEffect, useState } from 'react'
import type { MemberId } from '@/core/member/memberReplies'
import type { ParamList } from '@/core/navigation'
import {
  DEFAULT_POINT_SLIDER_MAX_VALUE,
  DEFAULT_POINT_SLIDER_MIN_VALUE,
  START_PAGE_INDEX,
} from '@/core/settings/appConstants'
import { useAppSelector } from '@/core/state'
import { rewardCategoryService } from '@/features/rewards/catalogue/rewardCategoryService'
import type { FilterOption } from '@/features/rewards/pointCashRewardUtil/rewardFilters'
import type { SortingSelection } from '@/features/rewards/pointCashRewardUtil/rewardSorting'
import type { ChosenChildren } from '@/features/rewards/sorting/rewardCategories'
import { RECOMMENDED_FILTER_BUTTON } from './rewardFilterButtons'
import type { RewardOrder } from './useRewardLists'

/** What the member service is asked for, and what the phone does with the answer. */
type RewardChoice = RewardOrder & {
  searchBoxValue: string
  currentSortingSelection: SortingSelection
  currentFilterOption: FilterOption
  /** As the screen for sorting and filtering returned it. */
  selectedFilterOptionMap: readonly ChosenChildren[] | null
}

const getFirstChoice = (mallId: number, memberId: MemberId | undefined): RewardChoice => ({
  memberId,
  mallId,
  selectedFilterButtonIndex: RECOMMENDED_FILTER_BUTTON,
  isHaveInventoryFilter: true,
  searchBoxValue: '',
  currentSortingSelection: rewardCategoryService.getPointCashDefaultSortingSelection(),
  currentFilterOption: {
    requirePointRangeStart: DEFAULT_POINT_SLIDER_MIN_VALUE,
    requirePointRangeEnd: DEFAULT_POINT_SLIDER_MAX_VALUE,
    requirePointCashRewardCategoryList: [],
  },
  selectedFilterOptionMap: null,
})

type PageParams = ParamList['PointCashReward']

/** What was confirmed on the screen for sorting and filtering. Without these two it is for the brands. */
function readResult(params: PageParams): Partial<RewardChoice> | undefined {
  const { currentSortingSelection, currentFilterOption } = params ?? {}
  if (!params || !currentSortingSelection || !currentFilterOption) return undefined
  return {
    currentSortingSelection,
    currentFilterOption,
    isHaveInventoryFilter: params.isHaveInventoryFilter ?? true,
    selectedFilterOptionMap: params.selectedFilterOptionMap ?? null,
  }
}

/** The parameters of a page that has read its result. */
const noResult: PageParams = {
  updateSortingAndFilterSelection: null,
  isHaveInventoryFilter: null,
  currentSortingSelection: null,
  currentFilterOption: null,
  selectedFilterOptionMap: null,
  selectedSingleLayerFilterOptionList: null,
}

/**
 * Which rewards the shopper wants to see: those of the picker's mall, by what is chosen here and on the
 * screen for sorting and filtering.
 */
export function useRewardChoice(memberId: MemberId | undefined) {
  const navigation = useNavigation<NativeStackNavigationProp<ParamList, 'PointCashReward'>>()
  const { params } = useRoute<RouteProp<ParamList, 'PointCashReward'>>()
  const isInFront = useIsFocused()
  const mallId = useAppSelector(state => state.details.selectedMall)
  const [choice, setChoice] = useState(() => getFirstChoice(mallId, memberId))
  const [pageIndex, setPageIndex] = useState(START_PAGE_INDEX)

  const choose = (changes: Partial<RewardChoice>) =>
    setChoice(current => ({ ...current, ...changes }))

  if (isInFront && (mallId !== choice.mallId || memberId !== choice.memberId)) {
    setPageIndex(START_PAGE_INDEX)
    choose({ mallId, memberId })
  }

  const [readParams, setReadParams] = useState(params)
  if (params !== readParams) {
    setReadParams(params)
    const result = readResult(params)
    if (result) choose(result)
  }
  const hasResult = Boolean(params?.updateSortingAndFilterSelection)
  useEffect(() => {
    if (hasResult) navigation.setParams(noResult)
  }, [hasResult, navigation])

  return { choice, choose, pageIndex, setPageIndex }
}
