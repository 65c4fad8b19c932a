import type { TextKey } from '@/core/language/i18n'
import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import { isEveryTicked, type Ticks } from './categoryTicks'
import type { FilterCategory, FilterGroup, FilterGroupResult } from './filterGroups'

/** Numbers of points. From `max`, the upper label says "more than". */
export type PointsRange = { start: number; end: number; max?: number }

// The slider for a range of points
export const DEFAULT_POINT_SLIDER_MIN_VALUE = 0
export const DEFAULT_POINT_SLIDER_MAX_VALUE = 100_000
export const DEFAULT_SLIDER_STEP = 100

export type SortFilterRequest = {
  /** The position of the selected order in `sortItems`. */
  sortIndex?: number
  sortItems?: TextKey[]
  filterGroups?: FilterGroup[]
  range?: PointsRange
  showResetButton?: boolean
  showFilterTag?: boolean
  onSubmit?: (result: SortFilterResult) => void
}

/** Only contains what the screen has shown: without sorting there is no `sortIndex`. */
export type SortFilterResult = {
  sortIndex?: number
  filterGroups?: FilterGroupResult[]
  start?: number
  end?: number
}

export type GroupForm = FilterGroupResult & {
  label: string
  canSelectNone: boolean
  initCollapseCheck: boolean
  isCollapsed: boolean
}

export type FilterForm = {
  groups: GroupForm[]
  /** The ticked categories in the order in which they were ticked. */
  tags: FilterCategory[]
}

const foldByTicks = (group: GroupForm): GroupForm => ({
  ...group,
  isCollapsed:
    group.initCollapseCheck &&
    group.categories.length > 0 &&
    !group.categories.some(category => category.selected),
})

function createGroupForm(group: FilterGroup): GroupForm {
  const categories = group.categories.map(({ id, selected, name, allCategoryIds }) => ({
    id,
    selected,
    name: getInfoByLanguageObj(name),
    allCategoryIds,
  }))
  return foldByTicks({
    groupId: group.groupId,
    // Calculated from the ticks, as a stored flag may be older than its categories.
    isAllSelected: isEveryTicked(categories),
    categories,
    label: group.label ?? '',
    canSelectNone: group.canSelectNone ?? false,
    initCollapseCheck: group.initCollapseCheck ?? false,
    isCollapsed: false,
  })
}

/** Categories with the same id are the same category, in whichever group. */
function followTicks(tags: FilterCategory[], categories: FilterCategory[]): FilterCategory[] {
  const isUnticked = (tag: FilterCategory) =>
    categories.some(category => category.id === tag.id && !category.selected)
  const kept = tags.filter(tag => !isUnticked(tag))
  const added = categories.filter(
    category => category.selected && !kept.some(tag => tag.id === category.id),
  )
  return [...kept, ...added]
}

export function createFilterForm(filterGroups: FilterGroup[] = []): FilterForm {
  const groups = filterGroups.map(createGroupForm)
  return {
    groups,
    tags: groups.reduce((tags, group) => followTicks(tags, group.categories), noTags),
  }
}

const noTags: FilterCategory[] = []

function changeGroup(form: FilterForm, index: number, change: Partial<GroupForm>): GroupForm[] {
  return form.groups.map((group, place) => (place === index ? { ...group, ...change } : group))
}

export function tickGroup(
  form: FilterForm,
  index: number,
  ticks: Ticks<FilterCategory>,
): FilterForm {
  return { groups: changeGroup(form, index, ticks), tags: followTicks(form.tags, ticks.categories) }
}

export function foldGroup(form: FilterForm, index: number): FilterForm {
  return {
    ...form,
    groups: changeGroup(form, index, { isCollapsed: !form.groups[index]?.isCollapsed }),
  }
}

/** Unticks a category in every group that holds it. */
export function removeTag(form: FilterForm, id: FilterCategory['id']): FilterForm {
  const groups = form.groups.map(group => {
    if (!group.categories.some(category => category.id === id)) return foldByTicks(group)
    const categories = group.categories.map(category =>
      category.id === id ? { ...category, selected: false } : category,
    )
    return foldByTicks({ ...group, isAllSelected: false, categories })
  })
  return { groups, tags: form.tags.filter(tag => tag.id !== id) }
}

/** Unticks everything, also in groups that must have a tick otherwise. */
export function resetFilterForm(form: FilterForm): FilterForm {
  const groups = form.groups.map(group =>
    foldByTicks({
      ...group,
      isAllSelected: false,
      categories: group.categories.map(category => ({ ...category, selected: false })),
    }),
  )
  return { groups, tags: [] }
}

type Choices = { sortIndex?: number; form: FilterForm; range?: PointsRange }

export function createResult({ sortIndex, form, range }: Choices): SortFilterResult {
  const filterGroups = form.groups.map(({ groupId, isAllSelected, categories }) => ({
    groupId,
    isAllSelected,
    categories,
  }))
  return {
    ...(sortIndex !== undefined && { sortIndex }),
    ...((filterGroups.length > 0 || range) && { filterGroups }),
    ...(range && { start: range.start, end: range.end }),
  }
}
