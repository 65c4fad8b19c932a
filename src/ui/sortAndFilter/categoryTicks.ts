/** The ticks in a list of categories with an "All" row above. */
export type Ticks<Category extends { selected: boolean }> = {
  isAllSelected: boolean
  categories: Category[]
}

type Tickable = { selected: boolean }

export function isEveryTicked(categories: Tickable[]): boolean {
  return categories.every(category => category.selected)
}

/** If the list may not be empty, its first category stays ticked. */
export function toggleAll<Category extends Tickable>(
  { isAllSelected, categories }: Ticks<Category>,
  canSelectNone: boolean,
): Ticks<Category> {
  return {
    isAllSelected: !isAllSelected,
    categories: categories.map((category, index) => ({
      ...category,
      selected: !isAllSelected || (!canSelectNone && index === 0),
    })),
  }
}

export function toggleCategory<Category extends Tickable>(
  { categories }: Ticks<Category>,
  toggledIndex: number,
  canSelectNone: boolean,
): Ticks<Category> {
  const toggled = categories.map((category, index) =>
    index === toggledIndex ? { ...category, selected: !category.selected } : category,
  )
  if (canSelectNone || toggled.some(category => category.selected)) {
    return { isAllSelected: isEveryTicked(toggled), categories: toggled }
  }
  // If no tick is left, the first category gets one. This does not count as "All", even if it is alone.
  return {
    isAllSelected: false,
    categories: toggled.map((category, index) => ({ ...category, selected: index === 0 })),
  }
}
