import type { AnyRecord, Key, TypeRules } from './recordRules'

type Row = {
  readonly key: Key
  /** Rows are listed by place, which grows with every new record. */
  readonly place: number
  record: AnyRecord
}

// Records without a primary key are told apart by the place that they were given at their creation.
const placesOfKeyless = new WeakMap<object, number>()

/** The records of one type, oldest first, with what it takes to undo the running transaction. */
export class Table {
  /** The list of all records, kept here by the database until one of them changes. */
  list: readonly AnyRecord[] | undefined
  private rows = new Map<Key, Row>()
  /** For each field that lists were filtered by, the rows by the value of that field. */
  private readonly indexes = new Map<string, Map<unknown, Set<Row>>>()
  /** The rows that the running transaction has touched, as it found them. */
  private readonly foundRows = new Map<Key, Row | undefined>()

  constructor(readonly type: TypeRules) {}

  keyOf(record: object): Key | undefined {
    const { primaryKey } = this.type
    return primaryKey ? ((record as AnyRecord)[primaryKey] as Key) : placesOfKeyless.get(record)
  }

  get(key: Key): AnyRecord | undefined {
    return this.rows.get(key)?.record
  }

  forEach(handle: (record: AnyRecord) => void) {
    this.rows.forEach(row => handle(row.record))
  }

  /** Puts a record where the one with its key is, or in the new place. */
  put(key: Key, record: AnyRecord, newPlace = 0) {
    const row = this.rows.get(key)
    this.remember(key, row)
    if (!this.type.primaryKey) placesOfKeyless.set(record, row?.place ?? newPlace)
    if (row) {
      for (const field of this.indexes.keys()) {
        if (record[field] !== row.record[field]) this.indexes.delete(field)
      }
      row.record = record
      return
    }
    const added = { key, place: newPlace, record }
    this.rows.set(key, added)
    this.indexes.forEach((index, field) => addToIndex(index, field, added))
  }

  remove(key: Key) {
    const row = this.rows.get(key)
    if (!row) return
    this.remember(key, row)
    this.rows.delete(key)
    this.indexes.forEach((index, field) => index.get(row.record[field])?.delete(row))
  }

  /**
   * The records of `list` whose field has the value, or nothing when only looking at each of them
   * can tell, because the list is a part of the table or older than it.
   */
  find(list: readonly unknown[], field: string, value: unknown): readonly AnyRecord[] | undefined {
    if (list !== this.list || (typeof value !== 'number' && typeof value !== 'string')) {
      return undefined
    }
    if (field === this.type.primaryKey) {
      const record = this.get(value)
      return record ? [record] : []
    }
    let index = this.indexes.get(field)
    if (!index) {
      index = new Map()
      for (const row of this.rows.values()) addToIndex(index, field, row)
      this.indexes.set(field, index)
    }
    return Array.from(index.get(value) ?? [], row => row.record)
  }

  /** The record of a key as the running transaction found it. */
  found(key: Key): AnyRecord | undefined {
    return this.foundRows.has(key) ? this.foundRows.get(key)?.record : this.get(key)
  }

  /** The keys whose rows are not what the running transaction found. */
  changedKeys(): Key[] {
    const isChanged = ([key, found]: [Key, Row | undefined]) => {
      const row = this.rows.get(key)
      return row?.record !== found?.record || row?.place !== found?.place
    }
    return [...this.foundRows].filter(isChanged).map(([key]) => key)
  }

  placeOf(key: Key) {
    return this.rows.get(key)?.place ?? 0
  }

  commit() {
    this.foundRows.clear()
  }

  rollBack() {
    for (const [key, row] of this.foundRows) {
      if (row) this.rows.set(key, row)
      else this.rows.delete(key)
    }
    this.rows = new Map([...this.rows].sort(([, a], [, b]) => a.place - b.place))
    this.indexes.clear()
    this.list = undefined
    this.foundRows.clear()
  }

  private remember(key: Key, row: Row | undefined) {
    if (!this.foundRows.has(key)) this.foundRows.set(key, row && { ...row })
    this.list = undefined
  }
}

function addToIndex(index: Map<unknown, Set<Row>>, field: string, row: Row) {
  const value = row.record[field]
  const rows = index.get(value)
  if (rows) rows.add(row)
  else index.set(value, new Set([row]))
}
