import type { AnyRecord, Key, TypeRules } from './recordRules'
import { changedValues, toStored, type TableChanges } from './storedValues'

type Row = {
  readonly key: Key
  /** The position among the records, which grows with every new one. */
  readonly place: number
  /** Undefined once it is removed. */
  record: AnyRecord | undefined
  /** The record before the running transaction; undefined if that has created it. */
  found: AnyRecord | undefined
}

// Records without a primary key are told apart by a key that they get when they are created.
const keysOfKeyless = new WeakMap<object, Key>()

/** The records of one type, oldest first, with what is needed to undo the running transaction. */
export class Table {
  /** The list of all records, kept here by the database until one of them changes. */
  list: readonly AnyRecord[] | undefined
  /** Changes with each transaction that has changed a record. */
  version = 0
  private rows = new Map<Key, Row>()
  private nextPlace = 0
  private readonly touched = new Set<Row>()

  constructor(readonly type: TypeRules) {}

  keyOf(record: object): Key | undefined {
    const { primaryKey } = this.type
    return primaryKey ? ((record as AnyRecord)[primaryKey] as Key) : keysOfKeyless.get(record)
  }

  get(key: Key): AnyRecord | undefined {
    return this.rows.get(key)?.record
  }

  records(): AnyRecord[] {
    const records: AnyRecord[] = []
    this.rows.forEach(({ record }) => records.push(record!))
    return records
  }

  /** Replaces the record with this key, or adds one at the end. */
  put(key: Key, record: AnyRecord) {
    if (!this.type.primaryKey) keysOfKeyless.set(record, key)
    let row = this.rows.get(key)
    if (!row) {
      row = { key, place: this.nextPlace++, record, found: undefined }
      this.rows.set(key, row)
    }
    row.record = record
    this.touch(row)
  }

  remove(key: Key) {
    const row = this.rows.get(key)
    if (!row) return
    this.rows.delete(key)
    row.record = undefined
    this.touch(row)
  }

  /** Equal records of a refreshed list keep their old objects, so that screens have nothing to render. */
  changes(): TableChanges {
    const { type } = this
    const removed: Key[] = []
    const added: TableChanges['added'][number][] = []
    const changed: TableChanges['changed'][number][] = []
    for (const row of this.touched) {
      const { key, record, found } = row
      if (record === found) continue
      if (!record) removed.push(key)
      else if (!found) added.push([key, toStored(type, record)])
      else {
        const { places, values } = changedValues(type, found, record)
        if (places.length > 0) changed.push([key, places, values])
        else row.record = found
      }
    }
    return { type: type.name, removed, added, changed }
  }

  commit() {
    for (const row of this.touched) {
      if (row.found !== row.record) this.version++
      row.found = row.record
    }
    this.touched.clear()
    this.list = undefined
  }

  rollBack() {
    for (const row of this.touched) {
      row.record = row.found
      if (row.found) this.rows.set(row.key, row)
      else if (this.rows.get(row.key) === row) this.rows.delete(row.key)
    }
    this.rows = new Map([...this.rows].sort(([, a], [, b]) => a.place - b.place))
    this.touched.clear()
    this.list = undefined
  }

  private touch(row: Row) {
    this.touched.add(row)
    this.list = undefined
  }
}
