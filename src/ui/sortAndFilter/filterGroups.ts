import type { LangText } from '@/core/database/records'

export type FilterCategory<Name = string> = {
  /** Compared exactly, type included. */
  id: number | string
  name: Name
  selected: boolean
  /** Carried through the screen for its opener. */
  allCategoryIds?: unknown
}

/**
 * One group of choices that narrows a list. A group that is wholly selected, or has no categories,
 * narrows nothing; otherwise an item passes when it matches at least one ticked category.
 */
export type FilterGroup = {
  groupId: number
  isAllSelected: boolean
  categories: FilterCategory<LangText>[]
  /** The group's title on the screen, already translated by whoever opens it. */
  label?: string
  /** The user may untick every category. */
  canSelectNone?: boolean
  /** The group starts folded when none of its categories is ticked. */
  initCollapseCheck?: boolean
}

/** What the screen hands back of a group: its names are plain texts in the interface language. */
export type FilterGroupResult = {
  groupId: number
  isAllSelected: boolean
  categories: FilterCategory[]
}

/** As much of a group as the filter of a list looks at. */
export type ChosenGroup = {
  isAllSelected: boolean
  categories: readonly Pick<FilterCategory, 'id' | 'selected'>[]
}

/**
 * Puts the confirmed ticks into the stored groups. Groups and categories are neither added nor
 * removed, and every other field, the names in three languages among them, stays as it was stored.
 */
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
