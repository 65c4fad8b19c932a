import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { toggleItem } from '@/core/values/lists'
import { FormScreenFrame } from '@/ui/headers/FormScreenFrame'
import { CategoryRow } from '@/ui/sortAndFilter/CategoryCheckList'
import { FilterSection, PointsRangeSlider, SortPanel, TickRow } from '@/ui/sortAndFilter/panels'
import {
  DEFAULT_POINT_SLIDER_MAX_VALUE,
  DEFAULT_POINT_SLIDER_MIN_VALUE,
  type PointsRange,
} from '@/ui/sortAndFilter/sortFilterForm'
import { TaggedScroll } from '@/ui/sortAndFilter/TaggedScroll'
import { describeChoice } from './describeChoice'
import { ParentCategorySelectionItem } from './ParentCategorySelectionItem'
import {
  checkIsSameSortingSelection,
  getInitRewardCategorySelectedFilterOptionMap,
} from './rewardCategoryFilterUtil'
import type { SortingAndFilterParams, SortingAndFilterResult } from './sortingAndFilter'

declare module '@/core/navigation' {
  interface RouteParams {
    SortingAndFilter: SortingAndFilterParams
  }
}

const fullRange = { start: DEFAULT_POINT_SLIDER_MIN_VALUE, end: DEFAULT_POINT_SLIDER_MAX_VALUE }

function readRange({ currentFilterOption: option }: SortingAndFilterParams): PointsRange | null {
  return option ? { start: option.requirePointRangeStart, end: option.requirePointRangeEnd } : null
}

export function SortingAndFilterScreen({ navigation, route }: ScreenProps<'SortingAndFilter'>) {
  // Later changes of the page are ignored while this screen is open.
  const [params] = useState(route.params)
  const { rewardCategoryList: tree = [], sortingSelection: orders = [] } = params
  const { singleLayerFilterOptionList: options = [] } = params

  const [order, setOrder] = useState(params.currentSortingSelection)
  const [hasStock, setHasStock] = useState(params.isHaveInventoryFilter ?? false)
  const [range, setRange] = useState(() => readRange(params))
  const [chosen, setChosen] = useState(() =>
    getInitRewardCategorySelectedFilterOptionMap(tree, params.selectedFilterOptionMap),
  )
  const [optionIds, setOptionIds] = useState(params.selectedSingleLayerFilterOptionList ?? [])
  const chosenNames = chosen.flatMap(entry => entry.selectedFilterOptionList)

  const choose = (index: number, selectedFilterOptionList: readonly string[]) =>
    setChosen(
      chosen.map((entry, place) =>
        place === index ? { ...entry, selectedFilterOptionList } : entry,
      ),
    )
  const removeName = (name: string) =>
    setChosen(
      chosen.map(entry => ({
        ...entry,
        selectedFilterOptionList: entry.selectedFilterOptionList.filter(other => other !== name),
      })),
    )

  const leave = (result?: SortingAndFilterResult) => {
    // After the second of two quick taps, the page below is visible already, and has read its result.
    if (!navigation.isFocused()) return
    navigation.navigate(params.redirectPage, { selectedIndex: params.redirectIndex, ...result })
    if (result) params.logAdobeTrack?.(describeChoice(result))
  }
  const confirm = () =>
    leave({
      updateSortingAndFilterSelection: true,
      isHaveInventoryFilter: hasStock,
      selectedFilterOptionMap: chosen,
      selectedSingleLayerFilterOptionList: optionIds,
      currentSortingSelection: order,
      currentFilterOption: range && {
        requirePointRangeStart: range.start,
        requirePointRangeEnd: range.end,
        requirePointCashRewardCategoryList: chosenNames,
      },
    })

  const rewardChoices = (
    <>
      {orders.length > 0 && (
        <SortPanel
          sortItems={orders.map(({ text }) => text)}
          sortIndex={orders.findIndex(offered => checkIsSameSortingSelection(offered, order))}
          onChange={index => setOrder(orders[index])}
        />
      )}
      {(params.isPointRangeFilterShow || tree.length > 0) && (
        <FilterSection title={i18n.t('txt_filter_title')}>
          {params.isPointRangeFilterShow && (
            <PointsRangeSlider
              range={{ ...(range ?? fullRange), max: fullRange.end }}
              onChange={setRange}
            />
          )}
          {params.isHaveInventoryFilterShow && (
            <TickRow
              label={i18n.t('txt_have_inventory_filter_selection_label')}
              isOn={hasStock}
              onPress={() => setHasStock(!hasStock)}
            />
          )}
          {tree.map((parent, index) => (
            <ParentCategorySelectionItem
              key={index}
              parentCategory={parent}
              selectedFilterOptionList={chosen[index]?.selectedFilterOptionList ?? []}
              onChange={names => choose(index, names)}
            />
          ))}
        </FilterSection>
      )}
    </>
  )

  const singleLayer = options.map(({ filterId, filterTitle }) => (
    <CategoryRow
      key={filterId}
      name={filterTitle}
      isTicked={optionIds.includes(filterId)}
      onPress={() => setOptionIds(toggleItem(optionIds, filterId))}
    />
  ))

  return (
    <FormScreenFrame
      title={i18n.t('txt_sort_and_filter')}
      onBackButtonPress={() => leave()}
      onRightButtonPress={confirm}
    >
      <TaggedScroll
        tags={[...new Set(chosenNames)].map(name => ({ id: name, name }))}
        onRemove={removeName}
      >
        {params.isSingleLayerFiltering ? singleLayer : rewardChoices}
        <View style={styles.end} />
      </TaggedScroll>
    </FormScreenFrame>
  )
}

const styles = StyleSheet.create({ end: { height: 24 } })
