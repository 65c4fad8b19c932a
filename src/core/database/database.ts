import type { RowChange, StoredRow } from '@/platform/storedRow'
import { StoredList, type RecordList } from './recordList'
import { freeze, readRules, type AnyRecord, type Key, type TypeRules } from './recordRules'
import type { KeyedRecordName, KeyOf, NewRecords, RecordName, Records } from './records'
import { makeRecord, readValues, wouldEqual } from './recordValues'
import type { RecordTypes } from './schema/recordType'
import { fromText, toText } from './storedText'
import { Table } from './table'

/**
 * The records in memory, typed and always at hand. Every change is made in a write transaction:
 *
 *     const db = localDatabase.current()
 *     const shops = db.objects('Shop').filter({ mall_id: 3 }).sorted('shop_name')
 *     db.write(() => {
 *       db.upsert('Bookmark', { objectId: '12', availableMallIds: [3] })
 *       db.objects('Shop').filter({ mall_id: 3, isDeleted: true }).delete()
 *     })
 */
export class Database {
  private readonly tables = new Map<string, Table>()
  /** The tables that the running transaction changes; nothing while none is running. */
  private touched: Set<Table> | undefined
  private nextPlace: number
  /** For each keyed type that others link to, those others. */
  private readonly linkers = new Map<TypeRules, TypeRules[]>()
  /** The stored records of such types: a field that is given one links to it. */
  private readonly linkable = new WeakSet<object>()

  /** `store` keeps the changes of a transaction. When it throws, the transaction has failed. */
  constructor(
    types: RecordTypes,
    rows: readonly StoredRow[],
    private readonly store: (changes: Iterable<RowChange>) => void,
  ) {
    // A push message may be stored by another run of the app at the same time. Places that start at
    // the clock keep the two from taking the same one.
    this.nextPlace = rows.reduce((next, { place }) => Math.max(next, place + 1), Date.now() * 1000)
    const rules = [...readRules(types).values()]
    for (const type of rules) {
      this.tables.set(type.name, new Table(type))
      for (const { target } of type.fields) {
        if (!target || target.isEmbedded) continue
        this.linkers.set(target, [...(this.linkers.get(target) ?? []), type])
      }
    }
    this.load(rules, rows)
  }

  /** All records of a type, oldest first. */
  objects<Name extends RecordName>(name: Name): RecordList<Records[Name]> {
    const table = this.table(name)
    table.list ??= new StoredList(this, table, table)
    return table.list as unknown as RecordList<Records[Name]>
  }

  objectForPrimaryKey<Name extends KeyedRecordName>(
    name: Name,
    key: KeyOf<Name>,
  ): Records[Name] | null {
    return (this.table(name).get(key as Key) ?? null) as Records[Name] | null
  }

  /**
   * Runs a function that changes records. When it returns, all its changes are stored together;
   * when it throws, none is. It has to do its work at once: after an `await` the transaction is over.
   */
  write<Result>(change: () => Result): Result {
    if (this.touched) throw new Error('Write transactions do not nest.')
    const touched = (this.touched = new Set<Table>())
    try {
      const result = change()
      const changed = [...touched].map(table => ({ table, keys: table.changedKeys() }))
      if (changed.some(({ keys }) => keys.length > 0)) this.store(rowChanges(changed))
      touched.forEach(table => table.commit())
      return result
    } catch (error) {
      touched.forEach(table => table.rollBack())
      throw error
    } finally {
      this.touched = undefined
    }
  }

  /** In a write transaction: stores a new record. */
  create<Name extends RecordName>(name: Name, values: NewRecords[Name]): Records[Name] {
    const table = this.changing(name)
    const record = makeRecord(table.type, values, this.linkTo)
    const place = this.nextPlace++
    const key = table.keyOf(record) ?? place
    if (table.get(key)) throw new Error(`This ${name} is stored already.`)
    return this.put(table, key, record, place) as Records[Name]
  }

  /**
   * In a write transaction: stores a record under its primary key. One that exists keeps the fields
   * that `values` does not name.
   */
  upsert<Name extends KeyedRecordName>(name: Name, values: NewRecords[Name]): Records[Name] {
    return this.upsertInto(this.changing(name), values) as Records[Name]
  }

  /** In a write transaction: changes fields of a record, if it is stored. */
  update<Name extends KeyedRecordName>(
    name: Name,
    key: KeyOf<Name>,
    values: Partial<Records[Name]>,
  ) {
    const table = this.changing(name)
    const record = table.get(key as Key)
    if (record) this.updateAll(table, [record], values)
  }

  /** In a write transaction: deletes a record, if it is stored. */
  delete<Name extends KeyedRecordName>(name: Name, key: KeyOf<Name>) {
    const table = this.changing(name)
    const record = table.get(key as Key)
    if (record) this.deleteAll(table, [record])
  }

  /** What `update` of a list does. */
  updateAll({ type }: Table, records: readonly object[], values: object) {
    const table = this.changing(type.name)
    const read = readValues(type, values as AnyRecord, this.linkTo)
    for (const record of records) {
      const key = table.keyOf(record)!
      const stored = table.get(key)
      if (!stored) continue
      const changed = freeze(Object.assign({ ...stored }, read))
      if (type.primaryKey && changed[type.primaryKey] !== key) {
        throw new Error(`The primary key of a ${type.name} cannot change.`)
      }
      this.put(table, key, changed)
    }
  }

  /** What `delete` of a list does. */
  deleteAll({ type }: Table, records: readonly object[]) {
    const table = this.changing(type.name)
    for (const record of records) {
      const key = table.keyOf(record)!
      if (!table.get(key)) continue
      table.remove(key)
      this.relink(type, key, null)
    }
  }

  private load(rules: readonly TypeRules[], rows: readonly StoredRow[]) {
    const rowsByTable = new Map<string, StoredRow[]>(rules.map(({ name }) => [name, []]))
    for (const row of rows) rowsByTable.get(row.table)?.push(row)
    const findLinked = (target: TypeRules, key: unknown) => this.table(target.name).get(key as Key)
    for (const type of rules) {
      const table = this.table(type.name)
      const ordered = rowsByTable.get(type.name)!.sort((a, b) => a.place - b.place)
      for (const { text, place } of ordered) {
        const record = fromText(type, text, findLinked)
        if (this.linkers.has(type)) this.linkable.add(record)
        table.put(table.keyOf(record) ?? place, record, place)
      }
      table.commit()
    }
  }

  private table(name: string): Table {
    const table = this.tables.get(name)
    if (!table) throw new Error(`There is no record type ${name}.`)
    return table
  }

  private changing(name: string): Table {
    if (!this.touched) throw new Error('Records change only in a write transaction.')
    const table = this.table(name)
    this.touched.add(table)
    return table
  }

  private upsertInto(table: Table, values: AnyRecord): AnyRecord {
    const { type } = table
    const key = values[type.primaryKey!] as Key
    const existing = table.get(key)
    const found = table.found(key)
    // Refreshed lists mostly come back as they were. To keep the old record spares the storage, and
    // screens see that nothing has changed.
    const isAsFound = existing && found && wouldEqual(type, values, existing, found)
    const record = isAsFound ? found : makeRecord(type, values, this.linkTo, existing)
    return this.put(table, key, record, this.nextPlace++)
  }

  private put(table: Table, key: Key, record: AnyRecord, newPlace?: number): AnyRecord {
    const stored = table.get(key)
    if (stored === record) return record
    if (this.linkers.has(table.type)) {
      this.linkable.add(record)
      if (stored) this.relink(table.type, key, record)
    }
    table.put(key, record, newPlace)
    return record
  }

  private readonly linkTo = (target: TypeRules, value: AnyRecord): AnyRecord | null => {
    if (!this.linkable.has(value)) return this.upsertInto(this.changing(target.name), value)
    return this.table(target.name).get(value[target.primaryKey!] as Key) ?? null
  }

  /** Shows the records that link to a record its new form, or that it is gone. */
  private relink(target: TypeRules, key: Key, record: AnyRecord | null) {
    const isIt = (value: unknown) => (value as AnyRecord | null)?.[target.primaryKey!] === key
    for (const type of this.linkers.get(target) ?? []) {
      const fields = type.fields.filter(field => field.target === target)
      for (const linker of this.objects(type.name as RecordName) as unknown as AnyRecord[]) {
        const changed: Record<string, unknown> = {}
        for (const { name } of fields) {
          const value = linker[name]
          if (Array.isArray(value) && value.some(isIt)) {
            changed[name] = freeze(
              value.map(item => (isIt(item) ? record : (item as AnyRecord))).filter(Boolean),
            )
          } else if (isIt(value)) changed[name] = record
        }
        if (Object.keys(changed).length > 0) {
          const table = this.changing(type.name)
          this.put(table, table.keyOf(linker)!, freeze({ ...linker, ...changed }))
        }
      }
    }
  }
}

/** One change after the other: the texts of a large refresh need not all exist at the same time. */
function* rowChanges(changed: readonly { table: Table; keys: Key[] }[]): Iterable<RowChange> {
  for (const { table, keys } of changed) {
    const { type } = table
    for (const key of keys) {
      const record = table.get(key)
      const text = record ? toText(type, record) : null
      yield { table: type.name, key: String(key), place: table.placeOf(key), text }
    }
  }
}
