type BlankItem = { key: string; empty: true }

/** Adds blank items to the list itself until the last row is full, so that all items keep their width. */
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

/** The values of a setting that joins them with ",". Empty ones stay, as the place of a value can have a meaning. */
export const splitList = (setting: string) => setting.split(',').map(value => value.trim())

export function concatData<Item>(lists: readonly (readonly Item[])[]): Item[] {
  return lists.flatMap(list => list)
}

export const toggleItem = <Item>(list: readonly Item[], item: Item): readonly Item[] =>
  list.includes(item) ? list.filter(other => other !== item) : [...list, item]

/** Whether any of the values is in one of the two lists. */
export function isFiltered(
  values: readonly unknown[],
  listA: readonly unknown[],
  listB: readonly unknown[],
): boolean {
  return values.some(value => listA.includes(value) || listB.includes(value))
}

/** A sorted copy. Items with the same number keep their order, in both directions. */
export function sortByNumber<Item>(
  list: readonly Item[],
  numberOf: (item: Item) => number,
  isAscending = true,
): Item[] {
  const direction = isAscending ? 1 : -1
  return list
    .map(item => ({ item, number: numberOf(item) }))
    .sort((one, other) => direction * (one.number - other.number) || 0)
    .map(({ item }) => item)
}
