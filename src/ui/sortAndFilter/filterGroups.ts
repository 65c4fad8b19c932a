import type { LangText } from '@/core/database/records'

export type FilterCategory<Name = string> = {
  /** Compared with `===`, so "7" is not 7. */
  id: number | string
  name: Name
  selected: boolean
  /** Returned unchanged to the screen that has opened the filter. */
  allCategoryIds?: unknown
}

/** An item must match a ticked category. A group without categories, or with all ticked, has no effect. */
export type FilterGroup = {
  groupId: number
  isAllSelected: boolean
  categories: FilterCategory<LangText>[]
  /** The group's title, already translated. */
  label?: string
  /** The user may untick every category. */
  canSelectNone?: boolean
  /** The group is folded at first if none of its categories is ticked. */
  initCollapseCheck?: boolean
}

/** A group as the screen returns it, with its names as plain texts in the interface language. */
export type FilterGroupResult = {
  groupId: number
  isAllSelected: boolean
  categories: FilterCategory[]
}

/** The part of a group that the filter of a list needs. */
export type ChosenGroup = {
  isAllSelected: boolean
  categories: readonly Pick<FilterCategory, 'id' | 'selected'>[]
}

/** Copies only the ticks. Everything else stays as it was stored, such as the names in three languages. */
export function updateFilterGroups(
  currentGroups: FilterGroup[],
  submittedGroups?: readonly (FilterGroup | FilterGroupResult)[],
): FilterGroup[] {
  return currentGroups.map(group => {
    const submitted = submittedGroups?.find(({ groupId }) => groupId === group.groupId)
    if (!submitted) return group
    const categories = group.categories.map(category => {
      const twin = submitted.categories.find(({ id }) => id === category.id)
      return twin ? { ...category, selected: twin.selected } : { ...category }
    })
    return { ...group, isAllSelected: submitted.isAllSelected, categories }
  })
}
