import { useState } from 'react'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { FormScreenFrame } from '@/ui/headers/FormScreenFrame'
import { FilterPanel, SortPanel } from './panels'
import {
  createFilterForm,
  createResult,
  removeTag,
  resetFilterForm,
  type SortFilterRequest,
} from './sortFilterForm'
import { TaggedScroll } from './TaggedScroll'

declare module '@/core/navigation' {
  interface RouteParams {
    /** Only kept in memory, because it contains a function. */
    SimpleSortFilter: { filter?: SortFilterRequest } | undefined
  }
}

/** Lets the user choose one sort order and any number of categories for the list that has opened it. */
export function SimpleSortFilterScreen({ navigation, route }: ScreenProps<'SimpleSortFilter'>) {
  // Later changes of the list are ignored while the screen is open.
  const [filter] = useState<SortFilterRequest>(route.params?.filter ?? {})
  const { sortItems = [], filterGroups = [], showResetButton, showFilterTag, onSubmit } = filter
  const [sortIndex, setSortIndex] = useState(filter.sortIndex)
  const [form, setForm] = useState(() => createFilterForm(filterGroups))
  const [range, setRange] = useState(filter.range)
  const hasSorting = sortItems.length > 0
  const hasFilter = filterGroups.length > 0 || range !== undefined

  const confirm = () => {
    if (!onSubmit) return
    onSubmit(createResult({ sortIndex: hasSorting ? sortIndex : undefined, form, range }))
    navigation.goBack()
  }

  return (
    <FormScreenFrame
      title={i18n.t('txt_sort_and_filter')}
      showResetButton={showResetButton}
      onResetButtonPress={() => setForm(resetFilterForm)}
      onRightButtonPress={confirm}
    >
      <TaggedScroll
        tags={showFilterTag ? form.tags : []}
        onRemove={id => setForm(current => removeTag(current, id))}
      >
        {hasSorting && (
          <SortPanel
            sortItems={sortItems.map(key => i18n.t(key))}
            sortIndex={sortIndex}
            onChange={setSortIndex}
          />
        )}
        {hasFilter && (
          <FilterPanel
            groups={form.groups}
            range={range}
            onFilterChange={setForm}
            onRangeChange={setRange}
          />
        )}
      </TaggedScroll>
    </FormScreenFrame>
  )
}
