export type BlankItem = { key: string; empty: true }

/** Fills the last row of a grid with blanks, in the list itself, so that its items keep their width. */
export function formatColumnData<Item>(
  list: (Item | BlankItem)[],
  columns: number,
): (Item | BlankItem)[] {
  const rest = list.length % columns
  for (let place = rest; rest > 0 && place < columns; place++) {
    list.push({ key: `blank-${place}`, empty: true })
  }
  return list
}

export function concatData<Item>(lists: readonly (readonly Item[])[]): Item[] {
  return lists.flatMap(list => list)
}

/** Whether any of the values stands in one of the two lists. */
export function isFiltered(
  values: readonly unknown[],
  listA: readonly unknown[],
  listB: readonly unknown[],
): boolean {
  return values.some(value => listA.includes(value) || listB.includes(value))
}
